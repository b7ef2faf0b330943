namespace Game.Players;

/// <summary>The state of the daily top-up ladder. It is changed in place, so its owner calls <see cref="Player.SaveRTS"/>.</summary>
public sealed class ChargeData
{
    public List<int> BuyPackageIds { get; set; } = [];

    public long LastRechargeTime { get; set; }
}
