using Protocol;

namespace Game.Modes.Urban;

/// <summary>The packages that chapters sell. The server counts the purchases; nothing of them is saved here.</summary>
public sealed class CityWarChapterPackageSystem : SingletonObject<CityWarChapterPackageSystem>, IChangeUser
{
    private readonly Dictionary<int, int> _boughtTimes = [];

    public bool redpointValue { get; private set => field = value && UrbanChapterListProxy.GetInstance().HasCompletedAny; }

    public static IEnumerable<CityWarChapterPackageTableData> PackagesOf(int chapterID) =>
        Rows<CityWarChapterPackageTableData>.All.Where(package => package.chapterID == chapterID).OrderBy(package => package.limitType);

    public int TimesLeft(CityWarChapterPackageTableData package) =>
        Math.Max(0, package.limitTimes - _boughtTimes.GetValueOrDefault(package.id));

    [GameStep(GamePhase.StartUp, 47)]
    public void Request_CityWarChapterPackage()
    {
        redpointValue = false;
        GameRequest.Plain.Get<CityWarChapterPackageModel>("warshopinfo", OnGetData);
    }

    public void Request_ClearRedpoint()
    {
        redpointValue = false;
        if (User.IsLoggedIn)
        {
            NetWorkHelper.Request("clearwarshopredpoint");
        }
    }

    public void PurchasePackage(CityWarChapterPackageTableData package) => PayProxy.GetInstance().PayInReal(package.payID, () =>
    {
        UIManager.GetInstance().Close<UICityWarChapterPackageView>();
        SendPackage(package.id);
    });

    public void ChangeUser()
    {
        _boughtTimes.Clear();
        redpointValue = false;
    }

    [Grants(Acquisition.CityWarPackage)]
    internal static void Deliver(PaymentProductInfo product) => GetInstance().SendPackage(product.GameProductID);

    private void SendPackage(int packageID)
    {
        if (Rows<CityWarChapterPackageTableData>.Find(packageID) is not { } package)
        {
            DebugLog.Error(
                $"@CityWarChapterPackageSystem.OnPurchasedDone() CityWarChapterPackageTableData is null, packageID = {packageID} ");
            return;
        }

        UICommonTools.ShowRewards(DropSystem.GetInstance().Drop(package.dropID, CurrencyObtainPass.都市大作战));
        _boughtTimes[packageID] = _boughtTimes.GetValueOrDefault(packageID) + 1;
        NetWorkHelper.Request<CityWarChapterPackageModel>("addwarshopbuy", SetBoughtTimes, null, ("productId", packageID));
    }

    private void OnGetData(CityWarChapterPackageModel reply)
    {
        SetBoughtTimes(reply);
        redpointValue = reply.RedPoint;
    }

    private void SetBoughtTimes(CityWarChapterPackageModel reply)
    {
        foreach (var goods in reply.PayData)
        {
            if (int.TryParse(goods.ProductId, out var packageID))
            {
                _boughtTimes[packageID] = goods.BuyCount;
            }
        }

        MSG_CITY_WAR_CHAPTER_PACKAGE_REFRESH.Post();
    }
}
