namespace Game.Modes.StarryBase;

public sealed partial class RTSStarryBaseData : ArchivesModelBase, IRankHistory
{
    /// <summary>The season that the rest belongs to.</summary>
    public partial int Id { get; set; }

    public partial RTSPVPShopData ShopData { get; set; }
    public partial RTSStarryBasePlayerData PlayerData { get; set; }
    public partial bool Vip { get; set; }

    /// <summary>When the tickets were last topped up, in UTC seconds.</summary>
    public partial long VipRewardReceiveTime { get; set; }

    public partial string RoomId { get; set; } = "";

    /// <summary>The stars of the last sky visited, by which a star's type is known away from it.</summary>
    public partial KwdDictionary<int, int> StarID2Type { get; set; }

    public partial bool AlreadyDisplayedRandomView { get; set; }

    /// <summary>The season's pack has not been looked at.</summary>
    public partial bool Red { get; set; } = true;

    public partial bool FirstEnter { get; set; }
    public partial long PopUpPackageStamp { get; set; } = -1;
    public partial int Tier { get; set; } = 1;
    public partial int LastRank { get; set; } = -1;
    public partial int CurrentRank { get; set; } = -1;
}
