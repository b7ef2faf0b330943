namespace Game.Growth;

/// <summary>A card that starts a timed buff and owes a gift for each of its days, as <see cref="UICommonVipSubview"/> sells it.</summary>
public interface IVipProxy
{
    VipCard Card { get; }

    /// <summary>The reward that is paid at the purchase; 0 for none.</summary>
    int onceRewardDropId { get; }

    GlobalBuffType buffType { get; }

    /// <summary>Runs when the player looks at the card.</summary>
    Action SendOpenBI { get; }

    bool HasBuff();

    /// <summary>The daily gifts that wait.</summary>
    int GetReceiveTimes();

    /// <summary>Pays all of them.</summary>
    DropResult Receive();

    bool ShowRedDot();
}
