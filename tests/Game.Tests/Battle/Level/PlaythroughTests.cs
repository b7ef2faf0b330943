/*
 * Plays the first hundred levels in a row as a check for faults and leaks. Each round strengthens
 * the hero, waits for the win and for the next level, then notes how many nodes and listeners
 * exist; the log and the growth of those counts are judged at the end.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class PlaythroughTests : LevelTest
{
    private const int Levels = 100;

    /// <summary>Every street and boss is really fought, by a hero who is kept as strong as the level.</summary>
    [Fact]
    public void TheFirstHundredLevelsPlayThroughWithoutAFaultOrALeak()
    {
        var marks = new List<(int Nodes, int Listeners)>();
        for (var level = First; level < First + Levels; level++)
        {
            // Disposed at the end of each round, which takes this level's buffs away before the
            // next are added.
            using var strength = new Scope();
            Strengthen(level, strength);
            Game.Until(() => Helper.LevelReminder.PassCount(level) > 0, $"a win in level {level}", limitSeconds: 120);
            Assert.Equal(-1, Helper.FailedIndex);
            UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
            UntilNextLevel();
            // The last level of a land would loop for good, so the next land has to be opened by
            // hand.
            if (LevelCatalogue.Lands.IsMaxLevelID(level, out var land))
            {
                MSG_LEVEL_LAUNCH_NEW_CHAPTER.Post(land + 1);
            }

            marks.Add((CountFieldNodes(), CountListeners()));
        }

        Assert.Equal("", string.Join('\n', Game.Host.Logged.Distinct()));

        // Pools fill up as new defenders appear, but nothing may stay behind for every level.
        Assert.InRange(marks[^1].Nodes - marks[Levels / 2].Nodes, int.MinValue, 2 * Levels);
        // Compares the marks of levels 51 and 100. One listener left behind per level would add 49
        // and break the limit.
        Assert.InRange(marks[^1].Listeners - marks[Levels / 2].Listeners, int.MinValue, 10);
    }

    private static void Strengthen(int level, Scope owner)
    {
        var buffs = SystemsManager.GetInstance().buff;
        var (mantissa, power) = PropertyTableDatas.GetInstance().GetLevelDiffHp(level, 0);
        foreach (var attribute in new[] { COMBAT_ATTRIBUTE_ATTACK_POWER, COMBAT_ATTRIBUTE_HP_MAX })
        {
            // Ten times the level's value, put together from mantissa and power: 3 and 4 would
            // give 10 * 3 * 10000 = 300000.
            var buff = buffs.AddBuff($"1&{attribute}&225", 10 * mantissa * MathF.Pow(10, power), 3600);
            owner.Defer(() => buffs.RemoveBuff(buff));
        }
    }

    private static int CountFieldNodes() => Stage.Root.GetAllBelow<Node>(includeInactive: true).Count(node => !node.OnCanvas);

    private static int CountListeners()
    {
        // Read by reflection, so renaming the field or changing its type breaks this at run time,
        // not at compile time.
        var listeners = (Dictionary<int, Delegate>)typeof(GameNotifycation)
            .GetField("_eventListeners", System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.NonPublic)!
            .GetValue(GameNotifycation.GetInstance())!;
        return listeners.Values.Sum(chain => chain.GetInvocationList().Length);
    }
}
