namespace Game.Events.PurchaseEvents;

/// <summary>A purchase event's chain of offers, with the next link on top.</summary>
public abstract class PurchaseEventPackageView : PurchaseEventView<PurchaseEventPackageComponents>
{
    private int _shownTaken;

    protected override void OnOpenFunction()
    {
        RefreshLocalizationFunction();
        Ui.List.Present();
    }

    protected override void UpdateFunction(float deltaTime)
    {
        if (_shownTaken != Event.Record.Package.PackageIDs.Count())
        {
            OnOpenFunction();
        }
    }

    protected override void RefreshLocalizationFunction()
    {
        var (offers, next) = (Event.Offers, Event.Offers.Next?.ID);
        _shownTaken = Event.Record.Package.PackageIDs.Count();
        Ui.List.Show(offers.All.OrderBy(package => offers.IsTaken(package.ID)).Select(package =>
            new Offer($"Package{package.ID}", Localization.Format(package.Title), package.RewardID, () => offers.Take(package))
            {
                Product = package.paymentID,
                Note = package.IsFree ? Localization.Format("按钮免费") : PayProxy.GetInstance().DisplayProductPrice(package.paymentID),
                Unavailable = offers.IsTaken(package.ID) ? Offer.Claimed : package.ID == next ? null : "event_offer_locked",
            }));
    }
}
