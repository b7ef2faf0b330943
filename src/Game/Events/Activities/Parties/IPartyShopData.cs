namespace Game.Events.Activities;

/// <summary>What is saved of one run of a party with a shop.</summary>
public interface IPartyShopData : IPartyData
{
    /// <summary>What each capped source has yielded.</summary>
    KwdDictionary<int, long> ObtainCookieNumDic { get; }

    KwdDictionary<int, int> PackagePurchaseTimesDic { get; }

    int Days { set; }
}
