namespace Game.Modes.BlocWar;

/// <summary>The player's part in one bloc war.</summary>
public sealed partial class RTSBlocWarData : ArchivesModelBase
{
    /// <summary>The war's window; below 1 between two wars.</summary>
    public partial int Id { get; set; } = -1;

    /// <summary>The fights that each hero has left today.</summary>
    public partial KwdDictionary<int, int> RoleHp { get; set; }

    /// <summary>The recoveries that may still be bought today.</summary>
    public partial int BuyHpTimes { get; set; }

    /// <summary>The prize of the player's final rank has been handed out.</summary>
    public partial bool Received { get; set; }

    /// <summary>The player's final place from 1, 0 for none, and -1 while it is not known.</summary>
    public partial int Rank { get; set; } = -1;

    /// <summary>That of their faction.</summary>
    public partial int ResultGroupRank { get; set; } = -1;

    /// <summary>The steps taken of both ladders. They stay taken in later wars, for which the steps beyond are left.</summary>
    public partial KwdList<int> ProgressReward { get; set; }

    public partial RTSPVPShopData ShopData { get; set; }
    public partial int HighestScore { get; set; }
    public partial long LastResetTime { get; set; }

    /// <summary>0 until the player has been given a faction.</summary>
    public partial int GroupID { get; set; }

    /// <summary>The prize of the faction's final rank has been handed out.</summary>
    public partial bool ReceivedGroup { get; set; }

    public partial int DayBattleTimes { get; set; }
    public partial int DayRecoveredTimes { get; set; }
    public partial long PopUpStamp { get; set; }

    /// <summary>How often each hero has been recovered today.</summary>
    public partial KwdDictionary<int, int> RoleBuyTimes { get; set; }

    /// <summary>The recovery potions that the faction has given so far.</summary>
    public partial int GiftsTaken { get; set; }

    /// <summary>The energy that the player has donated and paid for.</summary>
    public partial int EnergyGiven { get; set; }

    public partial RTSBlocWarReport Report { get; set; }
}
