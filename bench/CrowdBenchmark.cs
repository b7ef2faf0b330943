using Game.Tests;
using static Game.Config.GameConstants;

namespace Bench;

/// <summary>A crowd must make no garbage and cost hardly more a unit as it grows.</summary>
public sealed class CrowdBenchmark : Benchmark
{
    private const int Frames = 300;
    private const int SquadSize = 10;
    private const float SquadPitch = 40;

    public override void Run()
    {
        // In turns, so that a busy spell of the machine does not fall on one size alone.
        var rounds = Enumerable.Range(0, 3).Select(_ => (Small: MeasureCrowd(200), Large: MeasureCrowd(400))).ToList();
        var small = rounds.Select(round => round.Small).MinBy(cost => cost.Microseconds);
        var large = rounds.Select(round => round.Large).MinBy(cost => cost.Microseconds);
        Print("200 units", $"{small.Microseconds / 200:0.00} µs a unit");
        Print("400 units", $"{large.Microseconds / 400:0.00} µs a unit");
        AtMost("bytes a frame with 200 units", small.Bytes, 0);
        AtMost("cost of a unit among 400 against 200", large.Microseconds / 2 / small.Microseconds, 1.25);
    }

    // Squads along one long street, each trading blows and shots with a role of its own; nobody falls.
    private static Cost MeasureCrowd(int units)
    {
        using var arena = new Arena();

        // Each sound that is heard takes a voice from the mixer, which is no part of the simulation.
        SoundManager.GetInstance().soundMute = true;
        TableRows.Add(
            "sprite_new", 1, "Type=20 GraphicType=1 ResourcesName=foe-soldier AI=Partner SkillManifest=5000101 Hit=1 Penetrate=1");
        for (var squad = 0; squad < units / SquadSize; squad++)
        {
            var x = squad * SquadPitch;
            var role = arena.AddRole(x, Arena.Rumbo + (squad % 2));
            role.AIBlackBoard.AddCanMoveFlag(false);
            Endless(role);
            for (var i = 1; i < SquadSize; i++)
            {
                Endless(arena.Add(1, x + 4 + (i * 0.5f)));
            }
        }

        arena.Play(30);
        return Measure(Frames, () => arena.Host.Step());
    }

    private static void Endless(BaseSprite unit)
    {
        unit.SpriteProperties[COMBAT_ATTRIBUTE_HP_MAX] = OperationData.Create(1, 12);
        unit.SpriteProperties.ResetHP();
    }
}
