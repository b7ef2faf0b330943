namespace Game.Modes.Manor;

/// <summary>Everything that the player builds and gathers in one period.</summary>
public sealed partial class RTSManor : ArchivesModelBase
{
    public partial int RolePositionX { get; set; }

    public partial int RolePositionY { get; set; }

    public partial KwdDictionary<int, RTSManorItem> Items { get; set; }

    public partial KwdList<int> BattleRoleIDs { get; set; }

    public partial int ChallengeLevel { get; set; }

    /// <summary>The board has been visited, so its buildings produce.</summary>
    public partial bool IsValid { get; set; }

    /// <summary>The one action that a landing allows (build, upgrade, challenge, sweep) has been used.</summary>
    public partial bool IsAction { get; set; } = true;

    public partial long ReceiveRewardStamp { get; set; }

    public partial int ActivityID { get; set; }

    public partial int ActivityType { get; set; }

    /// <summary>The score: every manor coin gained, whatever was spent.</summary>
    public partial long ManorCoinNum { get; set; }

    public partial int Ranking { get; set; }

    public partial int BankGP_parameter { get; set; }

    public partial KwdList<RTSOtherPlayerData> ChallengeTargetDatas { get; set; }

    public partial bool FirstEnter { get; set; } = true;

    public partial int AverageOutput { get; set; }

    public partial bool IsVip { get; set; }

    public partial int BoughtSmallPackageCount { get; set; }

    public partial int BoughtBigPackageCount { get; set; }

    public partial int TotalNumberOfDiceRolled { get; set; }

    public partial RTSManorLotteryData LotteryData { get; set; }

    public partial int LastChallengeIndex { get; set; } = -1;

    public partial int LastSuperDoublingIndex { get; set; } = -1;

    public partial int LastWelfareLotteryIndex { get; set; } = -1;

    public partial int CurrentRank { get; set; } = -1;

    public partial int LastRank { get; set; } = -1;

    /// <summary>The points of a throw that has not been paid for yet, and its multiplier; 0 without one.</summary>
    public partial int ThrownPoints { get; set; }

    public partial int ThrownOdds { get; set; }

    /// <summary>The multiplier that the last move was paid with; 0 when an older version has booked it.</summary>
    public partial int PaidOdds { get; set; }

    /// <summary>Gains and fines by currency that are decided but not shown yet; closing the game neither loses nor dodges them.</summary>
    public partial KwdDictionary<int, long> Owed { get; set; }

    /// <summary>The period is over and its ranking final; the record stays until the award is collected.</summary>
    public partial bool IsClosed { get; set; }
}
