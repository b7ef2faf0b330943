namespace Game.Events.Activities;

/// <summary>The dungeon party's run; its coins are counted by currency.</summary>
public sealed partial class RTSActivityCopyPartyData : ArchivesModelBase, IPartyShopData
{
    public partial KwdDictionary<int, long> ObtainCookieNumDic { get; set; }

    public partial KwdDictionary<int, int> PackagePurchaseTimesDic { get; set; }

    public partial int Days { get; set; }

    public partial int Id { get; set; }
}
