namespace Game.Events.Sheep;

/// <summary>Which package is offered: for a video or its own currency, or one unit of a currency for blue diamonds.</summary>
public sealed class UISheepAddPropsModel(int packageID) : UIModel
{
    public int PackageID { get; } = packageID;

    /// <summary>Whether it is offered for blue diamonds.</summary>
    public bool PurchaseWithRealMoney { get; init; }

    /// <summary>The currency that is sold for blue diamonds.</summary>
    public int UserData { get; init; }
}
