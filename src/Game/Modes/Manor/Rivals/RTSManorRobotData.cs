/*
 * Stores one robot's progress beside its borrowed identity. The growth pass writes Score and
 * PassTime, SetInfo overwrites only the identity and fight power, and ToRank joins both into a row
 * for the leaderboard.
 */
namespace Game.Modes.Manor;

/// <summary>A competitor's own score, and the look that it has borrowed from another player.</summary>
public sealed partial class RTSManorRobotData : ArchivesModelBase
{
    /// <summary>
    /// Key of the table row that gives the robot's stage type and random bounds.
    /// </summary>
    public partial int RobotId { get; set; }

    /// <summary>Empty while it has no look.</summary>
    public partial string Uid { get; set; } = "";

    public partial string HeadIconId { get; set; } = "";

    public partial string HeadIconUrl { get; set; } = "";

    public partial string NickName { get; set; } = "";

    public partial int Score { get; set; }

    /// <summary>The moment up to which its stages have been added.</summary>
    public partial long PassTime { get; set; }

    public partial string HeadFrameID { get; set; } = "";

    public partial string TitleFrameID { get; set; } = "";

    public partial string NickNameColorID { get; set; } = "";

    public partial RTSOperationData FightPower { get; set; }

    /// <summary>
    /// Nulls become empty strings, so the fields can be compared and shown without null checks. An
    /// empty Uid would leave the robot waiting for a look, which is why callers filter such rows
    /// out first.
    /// </summary>
    public void SetInfo(ServerRank look)
    {
        (Uid, NickName, HeadIconId, HeadIconUrl) = (look.Uid ?? "", look.NickName ?? "", look.HeadIconId ?? "", look.HeadIconUrl ?? "");
        (HeadFrameID, TitleFrameID, NickNameColorID) = (look.HeadFrameId ?? "", look.TitleFrameId ?? "", look.NickNameColorId ?? "");
        FightPower = ((OperationData)look.FightPower).ToRTSOperationData();
    }

    /// <summary>
    /// Builds a new row on each call, so sorting or ranking rows does not touch the stored robot.
    /// </summary>
    public ScoreRank ToRank() => new()
    {
        Uid = Uid,
        NickName = NickName,
        HeadIconId = HeadIconId,
        HeadIconUrl = HeadIconUrl,
        HeadFrameId = HeadFrameID,
        TitleFrameId = TitleFrameID,
        NickNameColorId = NickNameColorID,
        FightPower = OperationData.ReadRTSOperationData(FightPower),
        Score = Score,
    };
}
