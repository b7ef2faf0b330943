namespace Game.Meta;

/// <summary>A whole currency shop: the time to its renewal, the refresh button and the wares. Put it into a scroll view.</summary>
public sealed class PVPShopPanel : Column
{
    // New wares are worth a look before they are paid to go.
    private const double SecondsBetweenRefreshes = 1;

    private PVPShop? _shop;
    private double _refreshedAt = double.NegativeInfinity;
    private long _shownSeconds;

    /// <summary>The shelves before this one are not shown.</summary>
    public int FirstShelf { get; set; }

    /// <summary>The width that the wares share.</summary>
    public float Span { get; set; } = UIShopSubContent.DefaultSpan;

    public int Columns { get; set; } = 3;

    public bool CanRefresh { get; set; } = true;

    /// <summary>The text around the time to the next wares, as "{0}".</summary>
    public string ClockKey { get; set; } = "";

    /// <summary>Whether a refresh that is too dear is switched off instead of offering the ways to its price.</summary>
    public bool NeedsMoney { get; set; }

    private PVPShopPanelComponents Parts => field ??= PVPShopPanelComponents.Bind(this);

    public void Show(PVPShop shop)
    {
        (_shop, _shownSeconds) = (shop, -1);
        var width = (Span - (Parts.Stall.Gap.X * (Columns - 1))) / Columns;
        Parts.Stall.Columns = Columns;
        Parts.Stall.Cell = new Vector2(width, UIShopTileCard.TileHeight);
        var wares = shop.RandomWare_New(refresh: false).Index().Skip(FirstShelf);
        var open = wares.Where(ware => ware.Item.isOpen() && !shop.HasRunDry(ware.Index)).ToList();
        Parts.Wares.Show(open, (tile, ware) => tile.Root.Show(shop, ware.Index, () => Show(shop)));
        Parts.Clock.Active = shop.SecondsToRenewal > 0;
        Parts.RenewLabel.Active = Parts.Renew.Active = CanRefresh;
        Parts.Head.Active = CanRefresh || Parts.Clock.Active;
        Parts.Renew.NeedsMoney = NeedsMoney;
        Parts.Renew.Means(shop.RefreshCount);
        Parts.Renew.Buys(() => Refresh(shop));
        if (shop.FreeRefreshesLeft > 0)
        {
            Parts.Renew.ShowText(Localization.Format("活动界面key08"));
        }
        else
        {
            Parts.Renew.Show(PVPShopConfig.ShopRefreshCoinType, shop.RefreshPrice);
        }
    }

    protected override void Tick(float seconds)
    {
        base.Tick(seconds);
        if (_shop == null || _shop.SecondsToRenewal == _shownSeconds)
        {
            return;
        }

        if (_shop.CheckTimeRefresh())
        {
            Show(_shop);
        }

        _shownSeconds = _shop.SecondsToRenewal;
        Parts.TimeLeft.Text = ClockKey == ""
            ? $"{Localization.Format("活动界面key06")}{ClockOf(_shownSeconds)}"
            : Localization.Format(ClockKey, TimeHelper.GeneralTimeFormat_3Parts(_shownSeconds));
        MSG_PVP_SHOP_TIMER.Post(_shop.activityType, TimeHelper.GeneralTimeFormat_3Parts(_shownSeconds));
    }

    private static string ClockOf(long seconds) => seconds > TimeHelper.SecondsPerDay
        ? TimeHelper.GeneralTimeFormat_3Parts(seconds)
        : $"{TimeSpan.FromSeconds(seconds):hh\\:mm\\:ss}";

    private void Refresh(PVPShop shop)
    {
        if (Time.RealTime - _refreshedAt >= SecondsBetweenRefreshes && shop.RefreshWare())
        {
            _refreshedAt = Time.RealTime;
            shop.RandomWare(refresh: true);
            Show(shop);
            Parts.Stall.Cascade();
        }
    }
}
