/*
 * Sells packages, hands out their rewards and reports each sale to the server. A sale is written
 * to the saved list under a unique receipt before the report is sent, and leaves that list only
 * when the server answers. What is left of a limit is therefore worked out from the server's
 * counts and the saved list together. Replies update the counts and post a refresh message, on
 * which the stall redraws itself.
 */
namespace Game.Modes.Urban;

/// <summary>The packages that chapters sell. The server counts the purchases; those it has not heard of are saved and sent again.</summary>
public sealed class CityWarChapterPackageSystem : SingletonObject<CityWarChapterPackageSystem>, IChangeUser
{
    private readonly Dictionary<int, int> _boughtTimes = [];
    private readonly OwedReport _report;
    /// <summary>
    /// Counts failed reports and so picks which waiting receipt is tried next.
    /// </summary>
    private int _unanswered;

    // Before the server has told what has been bought, the limits cannot be kept.
    private bool _isKnown;

    public CityWarChapterPackageSystem() => _report = new(() => Unreported.Count() > 0, Report);

    public bool redpointValue { get; private set; }

    private static KwdDictionary<long, int> Unreported => UrbanChapterListProxy.GetInstance().Data.UnreportedPackages;

    public static IEnumerable<CityWarChapterPackageTableData> PackagesOf(int chapterID) =>
        Rows<CityWarChapterPackageTableData>.All.Where(package => package.chapterID == chapterID).OrderBy(package => package.limitType);

    /// <summary>
    /// With a limit of 3, 1 purchase counted by the server and 1 still unreported, 1 is left. Max
    /// keeps the result from going below 0, which Sell relies on when it compares with 0.
    /// </summary>
    public int TimesLeft(CityWarChapterPackageTableData package) => Math.Max(0,
        package.limitTimes - _boughtTimes.GetValueOrDefault(package.id) - Unreported.Values().Count(id => id == package.id));

    [GameStep(GamePhase.StartUp, 47)]
    public void Request_CityWarChapterPackage()
    {
        // The red point stays off until the reply decides on it.
        SetRedpointValue(false);
        _report.Resume();
        GameRequest.Look.Get<CityWarChapterPackageModel>("warshopinfo", OnGetData);
    }

    public void Request_ClearRedpoint()
    {
        SetRedpointValue(false);
        if (User.IsLoggedIn)
        {
            NetWorkHelper.Request("clearwarshopredpoint");
        }
    }

    /// <summary>The callback learns whether the package was bought.</summary>
    public void PurchasePackage(int packageID, Action<bool, int>? callback = null)
    {
        if (Rows<CityWarChapterPackageTableData>.Find(packageID) is not { } package)
        {
            callback?.Invoke(false, packageID);
        }
        else if (_isKnown)
        {
            Sell(package, callback);
        }
        else
        {
            // The limits are not known yet, so the counts are fetched first and the sale goes on
            // from the reply. If the request fails, nothing is sold and the callback gets false.
            GameRequest.MaskedLook.Get<CityWarChapterPackageModel>(
                "warshopinfo",
                reply =>
                {
                    OnGetData(reply);
                    Sell(package, callback);
                },
                () => callback?.Invoke(false, packageID));
        }
    }

    public void ChangeUser()
    {
        // The counts belong to the user who leaves. Clearing _isKnown makes the next purchase ask
        // the server before it checks a limit.
        _report.Forget();
        _boughtTimes.Clear();
        _isKnown = false;
        SetRedpointValue(false);
    }

    /// <summary>
    /// Hands out a paid product without going through Sell, so neither the limit nor a callback
    /// plays a part here.
    /// </summary>
    [Grants(Acquisition.CityWarPackage)]
    internal static void Deliver(PaymentProductInfo product) => GetInstance().SendPackage(product.GameProductID);

    private void Sell(CityWarChapterPackageTableData package, Action<bool, int>? callback)
    {
        if (TimesLeft(package) == 0)
        {
            callback?.Invoke(false, package.id);
            return;
        }

        PayProxy.GetInstance().PayInReal(package.payID, (success, _) => OnPurchasedDone(success, package.id, callback), userdata: null);
    }

    private void OnPurchasedDone(bool success, int packageID, Action<bool, int>? callback)
    {
        if (success)
        {
            SendPackage(packageID);
            UIManager.GetInstance().Close<UICityWarChapterPackageView>();
        }

        callback?.Invoke(success, packageID);
    }

    private void SendPackage(int packageID)
    {
        if (Rows<CityWarChapterPackageTableData>.Find(packageID) is not { } package)
        {
            DebugLog.Error(
                $"@CityWarChapterPackageSystem.OnPurchasedDone() CityWarChapterPackageTableData is null, packageID = {packageID} ");
            return;
        }

        UICommonTools.ShowRewards(DropSystem.GetInstance().Drop(package.dropID, CurrencyObtainPass.都市大作战));
        var receipt = TimeHelper.GetRealTimeStamp();
        // Two sales can fall on the same time stamp; counting up gives each its own key, so that
        // Add does not meet one that is taken.
        while (Unreported.ContainsKey(receipt))
        {
            receipt++;
        }

        Unreported.Add(receipt, packageID);
        _report.Send();
    }

    private void Report(Action onAnswered, Action onNoAnswer)
    {
        // One that the server refuses must not hold up those behind it.
        var (receipt, packageID) = Unreported.ElementAt(_unanswered % Unreported.Count());
        GameRequest.Report.Get<CityWarChapterPackageModel>(
            "addwarshopbuy",
            reply =>
            {
                // The receipt goes before the new counts come in, because SetBoughtTimes posts the
                // refresh and TimesLeft would otherwise count this sale twice.
                Unreported.TryRemove(receipt);
                SetBoughtTimes(reply);
                onAnswered();
                _report.Resume();
            },
            () =>
            {
                _unanswered++;
                onNoAnswer();
            },
            ("productId", packageID),
            ("receipt", receipt));
    }

    private void OnGetData(CityWarChapterPackageModel reply)
    {
        SetBoughtTimes(reply);
        SetRedpointValue(reply.RedPoint);
    }

    /// <summary>
    /// The red point can only light up once at least one chapter is completed, whatever the server
    /// says.
    /// </summary>
    private void SetRedpointValue(bool value) => redpointValue = value && UrbanChapterListProxy.GetInstance().GetCompletedChapters().Any();

    private void SetBoughtTimes(CityWarChapterPackageModel reply)
    {
        _isKnown = true;
        foreach (var goods in reply.PayData)
        {
            // Only the products listed in the reply are overwritten; others keep their count, and
            // an id that is not a number is skipped.
            if (int.TryParse(goods.ProductId, out var packageID))
            {
                _boughtTimes[packageID] = goods.BuyCount;
            }
        }

        MSG_CITY_WAR_CHAPTER_PACKAGE_REFRESH.Post();
    }
}
