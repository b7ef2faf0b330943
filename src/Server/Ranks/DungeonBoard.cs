/*
 * Ranks people and robots by dungeon waves cleared, counted as one total. People's totals come
 * from their saves and robots' from their strides; Row then splits a total into full layers and
 * remaining waves. ScoreOf joins the two again for the sorting in SavedBoard.
 */
using Server.Robots;
using Server.Saves;
using Server.Tables;

namespace Server.Ranks;

/// <summary>Everybody who has cleared a wave of the endless dungeon, by depth.</summary>
[Service]
public sealed class DungeonBoard(RobotRoster robots, SaveStore saves, SavedScores scores)
    : SavedBoard<DungeonRankRow>(robots, saves, scores, "dungeon")
{
    private const int WavesPerLayer = 12;

    // A robot clears a few waves for each main level beyond this one.
    private const int GroundLevel = 92;
    private const int WavesPerLevel = 3;

    private static readonly int AllWaves = GameTables.Read("zombie_dungeon_level").Count() * WavesPerLayer;

    protected override DungeonRankRow? OfPerson(PvpPlayerInfoModel player, SaveBundle save)
    {
        var progress = SavedModule.Of(save, "r_t_s_endless_dungeon");
        return Row(player, Waves(progress["LevelID"].Int, progress["Wave"].Int));
    }

    /// <summary>
    /// At 100 strides a robot has (100 - 92) * 3 = 24 waves, thus stage 2, round 0; at 92 or fewer
    /// Row gives null.
    /// </summary>
    protected override DungeonRankRow? OfRobot(Robot robot, double worldDays) =>
        Row(robot.Profile(worldDays), Math.Min(AllWaves, (robot.Strides(worldDays) - GroundLevel) * WavesPerLevel));

    protected override double ScoreOf(DungeonRankRow row) => Waves(row.DungeonStage, row.Round);

    /// <summary>
    /// Negative parts count as zero; layer 2 with wave 5 gives 29.
    /// </summary>
    private static int Waves(int layer, int wave) => (Math.Max(0, layer) * WavesPerLayer) + Math.Max(0, wave);

    private static DungeonRankRow? Row(PvpPlayerInfoModel player, int waves) =>
        waves > 0 ? new(player, waves / WavesPerLayer, waves % WavesPerLayer) : null;
}
