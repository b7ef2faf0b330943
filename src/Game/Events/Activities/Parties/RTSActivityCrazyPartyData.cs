namespace Game.Events.Activities;

/// <summary>The cookie party's run; its cookies are counted by source.</summary>
public sealed partial class RTSActivityCrazyPartyData : ArchivesModelBase, IPartyShopData
{
    public partial KwdDictionary<int, long> ObtainCookieNumDic { get; set; }

    public partial KwdDictionary<int, int> PackagePurchaseTimesDic { get; set; }

    public partial int Days { get; set; }

    public partial int Id { get; set; }
}
