/*
 * Draws the portrait and one pill per currency in the model, and sends flying coins to the
 * matching pill. Opening runs Apply for the pills and ShowHead for the portrait; whoever changes
 * the model later calls Apply again. Coin and portrait messages are heard only while the bar is
 * open, but the tutorial's is heard from construction, so its result is kept in a field until
 * there is a hand to show.
 */
namespace Game.Home;

/// <summary>The player's portrait and the currencies that the frontmost screen asks for; the view manager opens and places it.</summary>
public sealed class UITopBarView : UIBaseView<UITopBarComponents, UITopBarModel>
{
    private const float WidestPill = 324;
    private const float LeftMargin = 40;
    private const float LeftMarginBesideHead = 172;
    private const float RightMargin = 20;
    private const string TutorialHandEvent = "3";

    /// <summary>
    /// Outlives closing and may be set before loading; ShowHead puts it on the screen at the next
    /// opening.
    /// </summary>
    private bool _showsHand;

    protected override UITopBarModel DefaultModel => new() { ShowTokenIDs = GameConstants.CURRENCY_TYPE_OF_MAIN_UI };

    public override UIModel CreateSample() => new UITopBarModel
    {
        ShowTokenIDs = [.. GameConstants.CURRENCY_TYPE_OF_MAIN_UI, GameConstants.CURRENCY_TYPE_BLUE_DIAMOND],
        TokenIDs_ShowAddButton = [GameConstants.CURRENCY_TYPE_DIAMOND, GameConstants.CURRENCY_TYPE_BLUE_DIAMOND],
    };

    /// <summary>Where the icon of a currency is on the canvas; zero when no slot shows it.</summary>
    public Vector2 GetTokenDummyPosition(int coinType) => FindSlot(coinType)?.IconPosition ?? Vector2.Zero;

    /// <summary>Follows the model, which its view may have changed; it allocates nothing while that stays the same.</summary>
    public void Apply()
    {
        Ui.Head.Active = Model.ShowPlayerHeadIcon;
        var left = Model.ShowPlayerHeadIcon ? LeftMarginBesideHead : LeftMargin;
        // Without a currency list the pills stay as they were; only the portrait has been updated.
        if (Model.ShowTokenIDs is not { } ids)
        {
            return;
        }

        Ui.Slots.Count = ids.Length;
        // One gap is added because n pills have n - 1 gaps between them. Were the design width
        // 1080 and the gap 10, four pills beside the head would get (1080 - 172 - 20 + 10) / 4 -
        // 10 = 214.5 each.
        var width = Math.Min(WidestPill, (Screen.DesignWidth - left - RightMargin + Ui.SlotRow.Gap) / ids.Length - Ui.SlotRow.Gap);
        Ui.SlotRow.Left = left;
        for (var i = 0; i < ids.Length; i++)
        {
            var pill = Ui.Slots[i].Root;
            pill.Width = width;
            pill.Currency = ids[i];
            pill.ShowsAdd = Model.TokenIDs_ShowAddButton.Contains(ids[i]);
            pill.ShowsLimit = Model.TokenIDs_ShowMaxCount.Contains(ids[i]);
            pill.OnAdd = Model.OnClickAddButtonCallBack;
        }
    }

    protected override void OnCtorFunction() => MSG_TUTORIAL_EVENT.Listen(ViewScope, OnTutorialEvent);

    protected override void OnLoadedFunction()
    {
        Ui.Head.Clicked.Add(OnHeadTapped);
        // The hook is looked up at each check, so a feature may set it after the bar has loaded.
        Ui.Marker.Watch(() => TopBarExtras.GetInstance().HeadRedPoint?.Invoke() ?? false);
    }

    protected override void OnOpenFunction()
    {
        Apply();
        ShowHead();
        MSG_FLYING_COIN.Listen(OpenScope, OnFlyingCoin);
        MSG_SETTING_HEADICON_CHANGED.Listen(OpenScope, _ => ShowHead());
        MSG_SETTING_HEAD_FRAME_CHANGED.Listen(OpenScope, _ => ShowHead());
    }

    private void ShowHead()
    {
        Ui.Head.Show(PlayerLook.Own, withVipBadge: false);
        Ui.Hand.Active = _showsHand;
    }

    /// <summary>
    /// Null before loading or when no pill has the currency; callers then do nothing or answer
    /// zero.
    /// </summary>
    private CoinPill? FindSlot(int coinType) => IsLoaded ? Ui.Slots.FirstOrDefault(slot => slot.Root.Currency == coinType)?.Root : null;

    private void OnFlyingCoin(int coinType, int count, Vector2 start, bool flyingInUI) =>
        FindSlot(coinType)?.Flyer.StartFly(coinType, start, count, flyingInUI);

    /// <summary>
    /// Any other tutorial event hides the hand again, as does event "3" whose first argument is not
    /// "topBar".
    /// </summary>
    private void OnTutorialEvent(string informationId, string[] arguments) =>
        SetShowsHand(informationId == TutorialHandEvent && arguments is ["topBar", ..]);

    private void OnHeadTapped()
    {
        SetShowsHand(false);
        UIManager.GetInstance().Open<UISettingView>();
    }

    private void SetShowsHand(bool shows)
    {
        _showsHand = shows;
        if (IsLoaded)
        {
            Ui.Hand.Active = shows;
        }
    }
}
