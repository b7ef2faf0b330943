namespace Game.Meta;

/// <summary>The main season pass: three tracks, counted from the day on which it unlocked.</summary>
public sealed class LatestPassSystem : ArchiveStore<LatestPassSystem, RTSLatestPassData>
{
    private SeasonCalendar? _calendar;

    public Season? Current => _calendar?.Current;

    public LatestPassInfo? Info => (LatestPassInfo?)Current?.Info;

    [GameStep(GamePhase.StartUp, 18, 2)]
    public void Init() => SystemManagement.WhenOpen(SystemIds.SeasonPass, SingletonManager.UserScope, Start);

    [GameStep(GamePhase.StartUp, 52, 6)]
    public void OpenPopup_Login()
    {
        if (UIManagerExtension.MayInterrupt && Current is { Data: { login: false, isVip1: false } record })
        {
            record.login = true;
            Data.SetDirty();
            UIManager.GetInstance().Open<UILatestPassView>(new UIPassModel { onlyInPopupQueue = true });
        }
    }

    public void OnGetVipSuccess(string id)
    {
        if (Info is not { } info)
        {
            return;
        }

        if (id == info.AppleShopId_vip1)
        {
            Current!.Unlock(withLuxury: false, withLevels: false);
        }
        else if (id == info.AppleShopId_vip2 || id == info.AppleShopId_vip2_1)
        {
            Current!.Unlock(withLuxury: true, withLevels: true, info.DropIdNew);
        }
    }

    public bool AddLevel(int levels)
    {
        if (Info is not { } info || levels < 1
            || !CoinProxy.GetInstance().TrySpend(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, (long)levels * info.LvCost,
                CurrencyObtainPass.通行证))
        {
            return false;
        }

        Current!.AddScore(levels * info.LvExp);
        return true;
    }

    public override void ChangeUser() => _calendar = null;

    [SoldDuring(Acquisition.LatestPass)]
    internal static long Run() => GetInstance().Current is { LeftTime: > 0 } season ? season.Data.closeTimestamp : SalePeriods.Over;

    [Grants(Acquisition.LatestPass)]
    internal static void Grant(PaymentProductInfo product) => GetInstance().OnGetVipSuccess(product.Key);

    internal void Start()
    {
        if (_calendar != null)
        {
            return;
        }

        if (Data.SystemTimestamp == 0)
        {
            Data.SystemTimestamp = TimeHelper.GetTimeStamp_Zero();
        }

        _calendar = new SeasonCalendar(Rows<LatestPassInfo>.All, Data.PassDatas, CurrencyObtainPass.通行证, Data.SetDirty);
        Update();
        SingletonManager.UserScope.EverySecond(Update);
    }

    private void Update()
    {
        if (_calendar!.Update(Data.SystemTimestamp))
        {
            AlchemySystem.GetInstance().OnPassStart($"{Current!.Info.Id}");
        }
    }
}
