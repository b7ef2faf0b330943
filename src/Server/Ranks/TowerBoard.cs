using Server.Robots;
using Server.Saves;
using Server.Tables;

namespace Server.Ranks;

/// <summary>Everybody who has climbed in the endless tower, by the layer reached.</summary>
[Service]
public sealed class TowerBoard(RobotRoster robots, SaveStore saves, SavedScores scores)
    : SavedBoard<TowerRankRow>(robots, saves, scores, "tower")
{
    // A robot climbs a layer for each main level beyond this one.
    private const int GroundLevel = 56;

    private static readonly int TopLayer = GameTables.Read("tower_level").Max(row => int.Parse(row["ID"]));

    protected override TowerRankRow? OfPerson(PvpPlayerInfoModel player, SaveBundle save) =>
        Row(player, SavedModule.Of(save, "r_t_s_tower_data")["CurrentLayerID"].Int);

    protected override TowerRankRow? OfRobot(Robot robot, double worldDays) =>
        Row(robot.Profile(worldDays), robot.Strides(worldDays) - GroundLevel);

    protected override double ScoreOf(TowerRankRow row) => row.TowerStage;

    private static TowerRankRow? Row(PvpPlayerInfoModel player, int layer) => layer > 0 ? new(player, Math.Min(layer, TopLayer)) : null;
}
