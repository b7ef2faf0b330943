/*
 * Draws the chain as cards and keeps it in step with the record. A tap only asks Offers.Take; the
 * card changes when UpdateFunction sees that the number of taken packages has moved, which covers
 * free gifts and late payments alike. RefreshPackage stores that number and redraws, and SlideTo
 * then brings the following offers into view.
 */
namespace Game.Events.PurchaseEvents;

/// <summary>A purchase event's chain of offers. Each card looks at the one before it, and the list moves on with every purchase.</summary>
public abstract class PurchaseEventPackageView : PurchaseEventView<PurchaseEventPackageComponents>
{
    private const string Frost = "ui-card-frost";

    /// <summary>
    /// How many packages were taken when the cards were last drawn.
    /// </summary>
    private int _shownTaken;

    protected override void OnOpenFunction()
    {
        Ui.Scroll.Offset = Vector2.Zero;
        RefreshPackage();
        // Aims one card past the next offer: with two taken, the next has index 2 and the list
        // slides to 3. With all taken, FindIndex gives -1 and the list stays at the first card.
        SlideTo(Array.FindIndex(Event.Offers.All, package => !Event.Offers.CanBuyGiftPackage(package.ID)) + 1);
    }

    // A package may also arrive from the store long after its card was tapped.
    protected override void UpdateFunction(float deltaTime)
    {
        if (_shownTaken == Event.Record.Package.PackageIDs.Count())
        {
            return;
        }

        RefreshPackage();
        // Must follow the refresh, which has just updated _shownTaken.
        SlideTo(_shownTaken + 1);
    }

    protected override void RefreshLocalizationFunction() => RefreshPackage();

    /// <summary>
    /// The clamp stops at the last card when the end of the chain is near.
    /// </summary>
    private void SlideTo(int index) => Ui.Scroll.StartSlide(Ui.Cards[Math.Clamp(index, 0, Ui.Cards.Count - 1)].Root);

    private void RefreshPackage()
    {
        _shownTaken = Event.Record.Package.PackageIDs.Count();
        Ui.Cards.Show([.. Event.Offers.All.Index()], ShowCard);
    }

    private void ShowCard(PurchaseEventPackageComponents.Card card, (int Index, MonsterStompPackage Package) link)
    {
        var (package, offers) = (link.Package, Event.Offers);
        var (isFirst, isTaken) = (link.Index == 0, offers.CanBuyGiftPackage(package.ID));
        // With only the first of four taken, the second is open and the third and fourth are
        // locked.
        var isLocked = !isTaken && offers.Next?.ID != package.ID;
        card.Root.Name = $"Package{package.ID}";
        card.Bg.Show(Event.IsSpeAct && !package.IsFree ? Frost : package.BG);
        card.Frame.Active = Event.IsSpeAct && !package.IsFree;
        card.Title.Key = package.Title;
        card.Goods.ShowDrop(package.RewardID);
        foreach (var item in card.Goods.Cards)
        {
            item.Root.IsClaimed = isTaken;
        }

        card.Lock.Active = card.Frame.Grey = isTaken || isLocked;
        card.Padlock.Active = isLocked;
        card.Get.Active = !isFirst && !isLocked;
        card.Down.Active = !isTaken && link.Index < offers.All.Length - 1;
        if (package.IsFree)
        {
            card.Buy.ShowFree();
        }
        else
        {
            card.Buy.ShowProduct(package.paymentID);
        }

        // A taken or locked card rests with its reason; only the next offer gets null.
        card.Buy.RestsFor(isTaken ? "已领取按钮" : isLocked ? "rest_order" : null);
        // Take checks the order again, so a tap on any card but the next does nothing.
        card.Buy.Clicked.Set(() => offers.Take(package));
    }
}
