/*
 * Keeps count of package purchases and of what each coin source has yielded, and sells packages
 * against those counts. Buy picks the way of payment and ends in SendPackage, which counts, grants
 * and reports. The counts live in the saved data, which is fetched through the delegate at each
 * use instead of being held. Init must run once for the counts to be cleared with the activity and
 * at a new day.
 */
namespace Game.Events.Activities;

/// <summary>What the cookie party and the dungeon party share: packages with quotas, and caps on what their coins' sources yield.</summary>
public sealed class PartyShop(ActivityType type, Func<IPartyData> saved)
{
    private const CurrencyObtainPass Reason = CurrencyObtainPass.活动_疯狂派对;

    public ActivityBundle? Bundle => ActivitySystem.GetInstance().GetPlayingActivityBundle(type);

    /// <summary>
    /// Lights up for a free package still to be had on either tab; without a running party it is
    /// false.
    /// </summary>
    public bool HasRedpoint => Bundle?.activityInfo is { } info && (HasGift(info.Parameter5) || HasGift(info.Parameter6));

    public static IEnumerable<PartyPackage> Packages(int label) => Rows<PartyPackage>.All.Where(package => package.labelType == label);

    public void Init()
    {
        MSG_ACTIVITY_CLEAR_DATA.Listen(SingletonManager.UserScope, info =>
        {
            if (info.activityType == type)
            {
                saved().ObtainCookieNumDic.Clear();
                saved().PackagePurchaseTimesDic.Clear();
            }
        });
        // A new day gives back the quotas of daily packages alone; the others keep their counts
        // until the activity's data is cleared.
        MSG_PAST_DAYS.Listen(SingletonManager.UserScope, _ =>
        {
            foreach (var package in Rows<PartyPackage>.All.Where(package => package.IsDaily))
            {
                saved().PackagePurchaseTimesDic.TryRemove(package.ID);
            }
        });
    }

    /// <summary>
    /// The shop and label are passed in as state, so the static lambda captures nothing.
    /// </summary>
    public bool HasGift(int label) => Rows<PartyPackage>.All.Exists(
        (Shop: this, Label: label), static (package, it) => package.labelType == it.Label && package.IsFree && !it.Shop.IsSoldOut(package));

    public int GetPackagePurchaseTimes(int packageID) => saved().PackagePurchaseTimesDic.GetValueOrDefault(packageID);

    /// <summary>
    /// A package never bought counts as 0, so a quota of 0 is sold out from the start.
    /// </summary>
    public bool IsSoldOut(PartyPackage package) => GetPackagePurchaseTimes(package.ID) >= package.quotaNum;

    public long GetObtainCookieNum(int source) => saved().ObtainCookieNumDic.GetValueOrDefault(source);

    /// <summary>How much of a gain still fits under the cap of its source.</summary>
    public long Allow(int source, long cap, long gain, bool books)
    {
        // With a cap of 100, 90 already yielded and a gain of 30, 10 is allowed. A source at or
        // over its cap gets 0. The gain must not be negative, or Clamp throws.
        var allowed = Math.Clamp(cap - GetObtainCookieNum(source), 0, gain);
        // Without books the call merely asks, and the same room is still there for the next one.
        if (books && allowed > 0)
        {
            saved().ObtainCookieNumDic[source] = GetObtainCookieNum(source) + allowed;
        }

        return allowed;
    }

    /// <summary>Takes the price and grants the package; the action runs once it is granted.</summary>
    public void Buy(PartyPackage package, Action onGranted)
    {
        if (IsSoldOut(package) || Bundle == null)
        {
            return;
        }

        // Being free is tested first, so a free package with a negative currency is granted
        // without a payment.
        if (!package.IsFree && package.currencyType < 0)
        {
            // Grant is handed over as the callback, so nothing is counted or granted here until
            // the payment calls it.
            PayProxy.GetInstance().PayInReal(package.paymentID, Grant);
        }
        else if (package.IsFree || CoinProxy.GetInstance().TrySpend(package.currencyType, (long)package.price, Reason))
        {
            Grant();
        }
        else
        {
            UICommonTools.ShowTips("疯狂派对系统飘字1");
        }

        void Grant()
        {
            SendPackage(package.ID);
            onGranted();
        }
    }

    /// <summary>
    /// Counts and grants even when no party runs, as may happen when a payment completes late; the
    /// report alone needs a running one.
    /// </summary>
    public void SendPackage(int packageID)
    {
        var package = Rows<PartyPackage>.Get(packageID);
        saved().PackagePurchaseTimesDic[packageID] = GetPackagePurchaseTimes(packageID) + 1;
        UICommonTools.ShowRewards(DropSystem.GetInstance().Drop(package.dropID, Reason));
        if (Bundle != null)
        {
            BIEventHelper.SendPartyEventBuy(package);
        }
    }
}
