namespace Game.Meta;

/// <summary>The claims of a level on three tracks.</summary>
public sealed class LatestRewardRecord
{
    public bool vip2Get { get; set; }

    public bool vip1Get { get; set; }

    public bool freeGet { get; set; }
}
