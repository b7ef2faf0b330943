namespace Game.Tests;

/// <summary>Hits, births and saves may allocate; merely running the main level and its screen may not.</summary>
public sealed class SteadyFrameTests : LevelTest
{
    private const int BusyLevel = First + 37;
    private const int FramesInAMinute = 1800;

    public SteadyFrameTests()
    {
        StandOn(BusyLevel);
        MakeHeroSafe();
        string[] features =
            [SystemIds.Roles, SystemIds.RoleSwitch, SystemIds.Weapon, SystemIds.Shield, SystemIds.Skills, SystemIds.CastleTab];
        Array.ForEach(features, id => SystemManagement.GetInstance().OpenSystemByGM(id));
        for (var second = 0; second < 15; second++)
        {
            UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
            Game.Play(1);
        }
    }

    [Fact]
    public void MostFramesOfAFightAllocateNothing() => Assert.InRange(FramesThatAllocate(), 0, FramesInAMinute * 2 / 5);

    // Red points are asked once or twice a second, so one that allocates would show in 60 frames at least.
    [Fact]
    public void APausedStreetAllocatesOnlyForItsRareTimers()
    {
        TestGame.PauseFight();
        Game.Play(5);
        Assert.InRange(FramesThatAllocate(), 0, 30);
    }

    // Late in the game dozens of skills are at work at once, and each asks for its level in every frame.
    [Fact]
    public void TheAurasOfAPlayerWhoOwnsEverythingAllocateNothing()
    {
        Game.OwnEverything();
        SkillAuraManager.GetInstance().Update();

        var before = GC.GetAllocatedBytesForCurrentThread();
        SkillAuraManager.GetInstance().Update();

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private int FramesThatAllocate()
    {
        var frames = 0;
        for (var frame = 0; frame < FramesInAMinute; frame++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            Game.Host.Step();
            frames += GC.GetAllocatedBytesForCurrentThread() > before ? 1 : 0;
        }

        return frames;
    }
}
