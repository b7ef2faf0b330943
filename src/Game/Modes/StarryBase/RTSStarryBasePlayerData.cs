namespace Game.Modes.StarryBase;

/// <summary>The player's lineups, and what the room last said of them.</summary>
public sealed partial class RTSStarryBasePlayerData : ArchivesModelBase
{
    public partial KwdList<int> RoleIDs_protect { get; set; }
    public partial KwdList<int> RoleIDs_attack { get; set; }
    public partial int StarID { get; set; }
    public partial long HoldStartTime { get; set; }
    public partial long HoldEndTime { get; set; }
    public partial bool IsProtect { get; set; }
    public partial KwdList<RTSStarryBaseBehavioralData> StolenDatas { get; set; }
    public partial KwdList<RTSStarryBaseBehavioralData> SeizeDatas { get; set; }

    /// <summary>All star gold earned this season, which is how much of the room's score has been paid.</summary>
    public partial long Score { get; set; }

    public partial long LastTurnOffShieldTimeStamp { get; set; }
    public partial int Rank { get; set; }
    public partial long OpenShieldTime { get; set; }

    /// <summary>Writes only what has changed: the room is asked for all the time, and every write is saved.</summary>
    public void Take(StarryBasePlayerInfoModel entry)
    {
        if ((StarID, HoldStartTime, HoldEndTime, IsProtect, Rank, OpenShieldTime)
            != (entry.StarID, entry.HoldStartTime, entry.HoldEndTime, entry.IsProtect, entry.Rank, entry.OpenShieldTime))
        {
            (StarID, HoldStartTime, HoldEndTime, IsProtect, Rank, OpenShieldTime) =
                (entry.StarID, entry.HoldStartTime, entry.HoldEndTime, entry.IsProtect, entry.Rank, entry.OpenShieldTime);
        }

        Take(StolenDatas, entry.StolenDatas);
        Take(SeizeDatas, entry.SeizeDatas);
    }

    private static void Take(KwdList<RTSStarryBaseBehavioralData> saved, List<BehavioralData> told)
    {
        if (saved.Select(attack => (attack.TimeStamp, attack.UserID))
            .SequenceEqual(told.Select(attack => (attack.TimeStamp, attack.UserID))))
        {
            return;
        }

        saved.Clear();
        told.ForEach(attack => saved.Add(new RTSStarryBaseBehavioralData
        {
            UserID = attack.UserID,
            Result = (int)attack.Result,
            StarID = attack.StarID,
            TimeStamp = attack.TimeStamp,
        }));
    }
}
