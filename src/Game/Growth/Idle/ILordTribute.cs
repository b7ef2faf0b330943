/// <summary>What serving a lord, or being one, does to collected idle rewards.</summary>
public interface ILordTribute
{
    /// <summary>The lord's share of the gold; 0 for a player who serves nobody.</summary>
    float GetGoldToLordPercent();

    /// <summary>The most that one tribute may be; below 0 for no limit.</summary>
    OperationData GetMaxUploadGoldByLevel();

    /// <summary>The share of extra things that the player's own slaves bring in.</summary>
    float GetSlaveAddItemPercent();

    /// <summary>Hands gold to the lord; the callback hears whether the server answered, and whether it accepted.</summary>
    void ReqCollectGod(OperationData amount, Action<bool, bool> callback);
}
