namespace Game.Meta;

/// <summary>A line of an <see cref="OfferList"/>: goods that are free, cost a currency, or are a product of the store.</summary>
public sealed record Offer(string Name, string Title, int DropID, Action Take)
{
    public const string Claimed = "每日任务按钮文字102";
    public const string NotYet = "未完成 标识文字";
    public const string SoldOut = "按钮MAX";

    public string Note { get; init; } = "";

    public int Currency { get; init; }

    public long Price { get; init; }

    public string Product { get; init; } = "";

    /// <summary>The text of a button that leads somewhere instead of handing out the goods.</summary>
    public string? Errand { get; init; }

    /// <summary>The text of the button that hands out a gift.</summary>
    public string TakeKey { get; init; } = "按钮 领取";

    /// <summary>The key of the reason why it cannot be taken now.</summary>
    public string? Unavailable { get; init; }

    /// <summary>Shows the price, but does not take it yet.</summary>
    public bool IsLocked { get; init; }

    /// <summary>Ticks the goods off.</summary>
    public bool IsTaken { get => field || Unavailable is Claimed or SoldOut; init; }

    public bool IsGift => Unavailable == null && Errand == null && Price <= 0 && Product == "";
}
