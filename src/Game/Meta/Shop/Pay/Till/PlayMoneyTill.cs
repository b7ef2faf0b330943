/*
 * Sells for play money that is kept in the saved game. Purchase opens the sheet and remembers the
 * question in _asking; Pay or Cancel takes that question exactly once and answers its listener.
 * Pay books the order as open before it reports it, and the listener closes it through Confirm or
 * Refund. Orders still open at the next login are reported again once the archive is loaded, so a
 * payment is not lost between taking money and giving goods.
 */
using System.Globalization;

namespace Game.Meta;

/// <summary>The built-in store: it asks for confirmation in <see cref="UITillView"/> and takes play money from a daily allowance.</summary>
public sealed class PlayMoneyTill : SingletonObject<PlayMoneyTill>, IStore, IChangeUser
{
    public const int StartingCents = 1000;
    public const int DailyCents = 500;
    public const int MostCents = 10000;
    /// <summary>
    /// 10000 / 500 = 20 days, after which an empty pocket is full.
    /// </summary>
    private const int DaysToFill = MostCents / DailyCents;

    /// <summary>
    /// The one question that is waiting for an answer; null when no sheet is asking.
    /// </summary>
    private (PaymentProductInfo Product, long Period, IStoreListener Listener)? _asking;

    public bool IsReady => true;

    /// <summary>The pocket money, with the allowance of every day that has begun.</summary>
    public int Cents
    {
        get
        {
            // Reading the balance also pays what is due, so code that spends reads Cents before it
            // changes Data.Cents.
            var today = TimeHelper.Today;
            if (WrongClock.HoldsUp(Data.FirstDay * (long)TimeHelper.SecondsPerDay))
            {
                // Whose clock was ahead from the start has been paid only the days since.
                (Data.FirstDay, Data.PaidDay) = (today, today + Data.PaidDay - Data.FirstDay);
            }

            // With today 100 and PaidDay 150, PaidDay becomes 120, and the next allowance comes on
            // day 121 instead of 151.
            if (Data.PaidDay - today > DaysToFill && !TimeProxy.GetInstance().IsRepeatedDay)
            {
                // However far ahead a clock was, it has paid no more days in advance than fill the pocket.
                Data.PaidDay = today + DaysToFill;
            }

            if (Data.PaidDay < today)
            {
                // Counted before PaidDay moves on. With PaidDay 100, today 103 and 9000 cents,
                // three days add 1500 and the cap leaves 10000. PaidDay 0 means a new pocket,
                // which gets StartingCents instead of an allowance for each day since day 0.
                var days = today - Data.PaidDay;
                Data.FirstDay = Data.PaidDay == 0 ? today : Data.FirstDay;
                Data.Cents = Data.PaidDay == 0 ? StartingCents : Math.Min(MostCents, Data.Cents + (days * DailyCents));
                Data.PaidDay = today;
            }

            return Data.Cents;
        }
    }

    private static RTSTillData Data => ShopProxy.GetInstance().Data.Till;

    public static string Format(int cents) =>
        Localization.Format("till_price", (cents / 100m).ToString("0.00", CultureInfo.InvariantCulture));

    public void Initialize(IReadOnlyCollection<PaymentProductInfo> products, IStoreListener listener)
    {
        listener.OnInitialized();
        var login = SingletonManager.UserScope.Add(new Scope());
        // Handles one load only: the scope is disposed by the first message, so later loads do not
        // report the orders again until Initialize is called anew.
        MSG_GAME_ARCHIVE_LOADED.Listen(login, () =>
        {
            login.Dispose();
            // Read for its side effect, which credits the days since the last visit.
            _ = Cents;
            // Walks a copy, because the listener may confirm or refund an order and so remove it
            // from OpenOrders during the loop.
            foreach (var (orderID, productID) in Data.OpenOrders.ToList())
            {
                listener.OnPurchaseCompleted(
                    new StorePurchase(orderID, productID, IsTest: true, Data.OrderPeriods.GetValueOrDefault(orderID)));
            }
        });
    }

    public StoreListing Describe(PaymentProductInfo product)
    {
        var package = product.AcquisitionMethod == (int)Acquisition.ShopPackage ? Rows<ShopPackage>.Find(product.GameProductID) : null;
        // The product's own name comes first, then the name key of its shop package, then a
        // general text.
        var title = string.IsNullOrEmpty(product.Name) ? package?.nameKey ?? "till_something" : product.Name;
        return new StoreListing(Localization.Format(title), Format(product.CentOfUSDPrice), "TOY", product.CentOfUSDPrice / 100m);
    }

    public void Purchase(PaymentProductInfo product, long period, IStoreListener listener)
    {
        // A waiting question about another product is answered with no. Asking for the same
        // product again replaces the question without telling the old listener anything.
        if (_asking?.Product != product)
        {
            Cancel();
        }

        // The last sheet may still be closing, and its end must not answer the new question.
        UIManager.GetInstance().Open<UITillView>(new UITillModel(product));
        _asking = (product, period, listener);
    }

    /// <summary>Answers the sheet with yes.</summary>
    public void Pay()
    {
        // Without a waiting question, as on a second tap, nothing is charged.
        if (TakeQuestion() is not var (product, period, listener))
        {
            return;
        }

        if (Cents < product.CentOfUSDPrice)
        {
            listener.OnPurchaseFailed(product.CommodityId, PurchaseFailureReason.PaymentDeclined);
            return;
        }

        var purchase = new StorePurchase(Guid.NewGuid().ToString("N"), product.CommodityId, IsTest: true, period);
        Data.Cents -= product.CentOfUSDPrice;
        // Booked before the listener is told, because its Confirm must find the entry to remove;
        // if it does not confirm, the entry remains for the next login.
        Data.OpenOrders[purchase.OrderID] = purchase.ProductID;
        Data.OrderPeriods[purchase.OrderID] = period;
        listener.OnPurchaseCompleted(purchase);
    }

    /// <summary>Answers the sheet with no.</summary>
    public void Cancel()
    {
        if (TakeQuestion() is var (product, _, listener))
        {
            listener.OnPurchaseFailed(product.CommodityId, PurchaseFailureReason.UserCancelled);
        }
    }

    public void Confirm(StorePurchase purchase)
    {
        Data.OpenOrders.TryRemove(purchase.OrderID);
        Data.OrderPeriods.TryRemove(purchase.OrderID);
    }

    public void Refund(StorePurchase purchase)
    {
        // Pays back the price that the table has now. Last throws if the product has no row, so
        // callers look it up first, as OnPurchaseCompleted does.
        Data.Cents += Rows<PaymentProductInfo>.All.Last(product => product.CommodityId == purchase.ProductID).CentOfUSDPrice;
        Confirm(purchase);
    }

    /// <summary>
    /// Cents pays the due allowance before the sum is made; 9800 plus 500 ends at 10000, and a
    /// negative amount stops at 0.
    /// </summary>
    public void AddPocketMoney(int cents) => Data.Cents = Math.Clamp(Cents + cents, 0, MostCents);

    /// <summary>
    /// Drops the question unanswered, so the former user's listener hears nothing.
    /// </summary>
    public void ChangeUser() => _asking = null;

    private (PaymentProductInfo Product, long Period, IStoreListener Listener)? TakeQuestion()
    {
        var question = _asking;
        // Cleared before the sheet closes, because the closing view calls Cancel, which would
        // otherwise report a paid purchase as cancelled.
        _asking = null;
        if (question != null)
        {
            UIManager.GetInstance().Close<UITillView>();
        }

        return question;
    }
}
