/*
 * Opens for one currency, either from code or through the tip handlers, and fills two lists: rows
 * of advice and a shelf of shop cards. The rows come in first, and the cards are presented after
 * them on a shared timetable. The texts and the scroller are set in RefreshLocalizationFunction,
 * which reads the rows and the shelf that OnOpenFunction fills. Following a way or watching its
 * video leaves the window, and closing it tears down the shelf before the model's callback runs.
 */
namespace Game.Meta;

/// <summary>Names what the player is short of and lists the ways to get more.</summary>
public sealed class UILackView : UIBaseView<UILackComponents, UILackModel>
{
    private const float RowSeconds = 0.42f;
    private const float CardSeconds = 0.32f;
    private const float ReturnSeconds = 0.18f;
    private const int CardsInView = 2;

    public static void Show(int currencyId) => UIManager.GetInstance().Open<UILackView>(new UILackModel(currencyId));

    /// <summary>The same ways for a player who only asked, and is short of nothing.</summary>
    public static void ShowWays(int currencyId) =>
        UIManager.GetInstance().Open<UILackView>(new UILackModel(currencyId) { IsShort = false });

    public override UIModel CreateSample()
    {
        SystemManagement.GetInstance().OpenSystemByGM();
        return new UILackModel(GameConstants.CURRENCY_TYPE_DIAMOND);
    }

    /// <summary>
    /// The first argument must be a boxed int; the cast throws for another number type such as
    /// long.
    /// </summary>
    [Tips(UITipsType.Shortage)]
    internal static void Show(object?[] args) => Show((int)args[0]!);

    [Tips(UITipsType.WaysToMore)]
    internal static void ShowWays(object?[] args) => ShowWays((int)args[0]!);

    protected override void OnOpenFunction()
    {
        var currency = Model.currencyID;
        BIEventHelper.SendWindowShowEvent(currency);
        Ui.Icon.Show(Model.Icon.Length > 0 ? Model.Icon : CurrencyHelper.GetCurrencyIconName(currency));
        Ui.Ways.Show([.. Model.Ways.Where(way => way.EnableDisplay && AdviceVideo.IsLeft(way))], ShowWay);
        for (var i = 0; i < Ui.Ways.Count; i++)
        {
            // The first three rows get 0, 0.42 and 0.84 seconds; PresentCards uses the same pace
            // to find when the last row is done.
            Ui.Ways[i].Root.SlideIn(i * RowSeconds);
        }

        ShowShelf(currency);
    }

    protected override void RefreshLocalizationFunction()
    {
        var name = Localization.Format(CurrencyHelper.GetCurrencyNameKey(Model.currencyID));
        // The currency's own title from the table wins over the general one. A player who only
        // asked sees the bare name instead.
        var shortage = Model.title.Length > 0 ? Localization.Format(Model.title) : Localization.Format("lack_title", name);
        Ui.Missing.Text = Model.IsShort ? shortage : name;
        Ui.Explanation.Format(CurrencyHelper.GetCurrencyDescKey(Model.currencyID));
        Ui.Scroller.Active = Ui.Ways.Count > 0 || Ui.Shelf.Active;
        Ui.Scroller.Offset = Vector2.Zero;
    }

    protected override void OnCloseFunction()
    {
        // Drops the cards and the shelf's message listeners, which would otherwise go on
        // refreshing a closed window.
        Ui.Shelf.DestroyAllPackages();
        Model.m_closeCallBack?.Invoke();
    }

    private void ShowShelf(int currency)
    {
        Ui.Shelf.Init(Model.shelfId, (packageID, success) =>
        {
            if (success)
            {
                var paymentID = Rows<ShopPackage>.Get(packageID).paymentID;
                BIEventHelper.SendEvent("Recommend", ("recommend_source", currency), ("recommend_payid", paymentID));
            }
        });
        // Init leaves the shelf inactive when it is missing, locked or has no card to show, and
        // then there is nothing to animate.
        if (Ui.Shelf.Active)
        {
            PresentCards([.. Ui.Shelf.ShownCards]);
        }
    }

    // Once the last row stands, card after card grows, while the list runs down to the last one and back, so that none goes unseen.
    private void PresentCards(IReadOnlyList<Widget> cards)
    {
        var (list, start) = (Ui.Scroller, Ui.Ways.Count * RowSeconds);
        foreach (var card in cards)
        {
            // The growth starts only after a delay, so without this the cards would stand at full
            // size until then.
            card.SetScale(0);
        }

        TweenTemplate.Scale4MultiTransform(cards.Select(card => ((Node)card, CardSeconds, Vector2.One)))
            .WithDelay(start).Unscaled().OwnedBy(OpenScope);
        // The glide waits until the cards beyond the first two begin to grow. With 2 rows and 5
        // cards it starts at 0.84 + 3 * 0.32 = 1.8 seconds, takes 5 * 0.32 = 1.6 and then returns
        // in 0.18.
        Tween.Timer(start + (Math.Max(cards.Count - CardsInView, 0) * CardSeconds), () =>
            list.GlideTo(list.MaxOffset, cards.Count * CardSeconds).OwnedBy(OpenScope)
                .OnComplete(() => list.GlideTo(Vector2.Zero, ReturnSeconds))).Unscaled().OwnedBy(OpenScope);
    }

    private void ShowWay(UILackComponents.Way row, DefeatAdvice way)
    {
        row.Root.Refresh(way);
        row.Root.SetJumpButton(Follow);
        row.Root.SetVideoButton(Watch);
    }

    private void Watch(DefeatAdvice way)
    {
        CloseSelf();
        AdviceVideo.Offer(way);
    }

    // Some jumps only change what lies behind the pop-up.
    private void Follow(DefeatAdvice way)
    {
        if (UIManagerExtension.InterfaceJumpFunction(way.Jump))
        {
            CloseSelf();
        }
    }
}
