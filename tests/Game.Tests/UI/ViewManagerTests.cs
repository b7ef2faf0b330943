/*
 * Drives the view manager through opening, closing, keys, the pop-up queue and logout, and checks
 * what stays on screen. The constructor registers two private views: Probe, which logs its
 * life-cycle hooks and can run a step from inside one, and BusyView, which holds pop-ups back and
 * asks for a top bar. Tests open views through the inherited Open, which also plays the motions to
 * their end; a test that needs the moment before that calls Manager directly. The manager is a
 * singleton, so queue, tutorial flag and open views are state that steps within a test pass on to
 * each other.
 */
namespace Game.Tests;

public sealed class ViewManagerTests : ViewTest
{
    /// <summary>
    /// The base constructor has already run Manager.Init, so the manager is ready when these views
    /// are registered. Without registration they could not be opened by type or by name.
    /// </summary>
    public ViewManagerTests()
    {
        Manager.Views.Register<Probe>();
        Manager.Views.Register<BusyView>();
    }

    /// <summary>
    /// Looked up anew on each use, because changing the user replaces the instance. A test that
    /// compares before and after must keep the old one in a local.
    /// </summary>
    private static Probe View => Manager.GetPanelView<Probe>();

    // Steps: open, close, wait (until motions end), and "hook>step", which takes that step from inside the next call of the hook.
    [Theory]
    [InlineData("open wait close wait", "opened shown hiding closed", false)]
    [InlineData("open open wait", "opened opened shown", true)]
    [InlineData("open close wait", "opened hiding closed", false)]
    [InlineData("open wait close close wait", "opened shown hiding closed", false)]
    [InlineData("open wait close open wait", "opened shown hiding closed opened shown", true)]
    [InlineData("opened>close open wait", "opened hiding closed", false)]
    [InlineData("opened>open open wait", "opened opened shown", true)]
    [InlineData("shown>close open wait wait", "opened shown hiding closed", false)]
    [InlineData("closed>open open wait close wait wait", "opened shown hiding closed opened shown", true)]
    [InlineData("hiding>open open wait close wait wait", "opened shown hiding closed opened shown", true)]
    [InlineData("closed>close open wait close wait", "opened shown hiding closed", false)]
    public void HooksRunOnceAndInOrderWhateverIsCalledFromThem(string steps, string hooks, bool endsOpen)
    {
        // Steps run strictly in order. For "hiding>open open wait close wait wait", the first step
        // only arms the hook; the close then reaches "hiding", where the nested open is asked for.
        // The expected log shows it taking effect only after "closed", so a view never reopens
        // halfway through its own close.
        foreach (var step in steps.Split(' '))
        {
            Take(step);
        }

        Assert.Equal(hooks, string.Join(' ', View.Calls));
        // Three separate records of being open must agree: the manager's answer, the root's active
        // flag and the list of active views.
        Assert.Equal(
            (endsOpen, endsOpen, endsOpen), (Manager.PanelIsOpen<Probe>(), View.Root!.Active, Manager.ActiveViews.Contains(View)));
        // Probe listens to this message in its open scope, so the listener must be there exactly
        // while the view is open.
        Assert.Equal(endsOpen, GameNotifycation.GetInstance().HasEventListener(MSG_SYSTEM_OPEN_REFRESH_VIEW));
        // Whichever way the steps interrupt a motion, the panel must end up taking input and fully
        // opaque, even when it is closed, or the next opening would start from a half-faded state.
        Assert.Equal((false, 1f), (View.Ui.Panel.IsDeaf, View.Ui.Panel.AlphaInTree));
    }

    /// <summary>
    /// The tips view opens last, so opening order alone would give it the key. The Debug layer puts
    /// the probe in front, and layer must win over order.
    /// </summary>
    [Fact]
    public void TheEscapeKeyGoesToAViewThatWasLiftedAboveALaterOne()
    {
        Open<Probe>();
        View.SetPanelLayer(UIPanelLayer.Debug);
        Open<UICommonPopupTipsView>(new UICommonPopupTipsModel("恭喜", "恭喜"));
        Game.Host.Press(Key.Escape);
        Assert.False(Manager.PanelIsOpen<Probe>());
    }

    [Fact]
    public void TheEscapeKeyClosesAnOpenListBeforeItsScreen()
    {
        Open<Probe>();
        var list = WidgetBuilder.Create<Dropdown>(View.Ui.Panel);
        (list.Options, list.Width, list.Height) = (["a", "b"], 200, 80);
        Settle();
        Game.Host.Tap(list);
        Assert.True(list.IsOpen);

        // One press closes one thing: the first takes only the list and leaves the screen open,
        // the second takes the screen.
        Game.Host.Press(Key.Escape);
        Assert.Equal((false, true), (list.IsOpen, Manager.PanelIsOpen<Probe>()));
        Game.Host.Press(Key.Escape);
        Assert.False(Manager.PanelIsOpen<Probe>());
    }

    [Fact]
    public void TheBackdropAndTheEscapeKeyCloseOnlyTheFrontmostViewThatAllowsIt()
    {
        Open<Probe>();
        Open<UICommonPopupTipsView>(new UICommonPopupTipsModel("恭喜", "恭喜"));
        // The tips view in front refuses both the key and a tap on the corner, and neither may
        // fall through to the probe behind it. Both views therefore stay until Confirm closes the
        // tips.
        Game.Host.Press(Key.Escape);
        Game.Host.Tap(Vector2.One);
        Assert.Equal(2, Manager.ActiveViews.Count);

        Game.Tap("Confirm");
        Settle();
        Game.Host.Press(Key.Escape);
        Assert.Empty(Manager.ActiveViews);
    }

    /// <summary>
    /// Two main buttons, as in "confirm primary", leave the key without a clear target, so neither
    /// is pressed. Quiet and danger buttons do not count as main: "quiet confirm" still clicks
    /// once, "danger" alone does not.
    /// </summary>
    [Theory]
    [InlineData("confirm", 1)]
    [InlineData("quiet confirm", 1)]
    [InlineData("confirm primary", 0)]
    [InlineData("quiet", 0)]
    [InlineData("danger", 0)]
    public void TheEnterKeyPressesTheOnlyMainButton(string styles, int clicks)
    {
        Open<Probe>();
        var clicked = 0;
        foreach (var style in styles.Split(' '))
        {
            var button = WidgetBuilder.Create<Button>(View.Ui.Panel, style);
            (button.Width, button.Height) = (200, 80);
            button.Clicked.Add(() => clicked++);
        }

        Settle();
        Game.Host.Press(Key.Enter);
        Assert.Equal(clicks, clicked);
    }

    [Fact]
    public void TheEnterKeyEndsAnEntryBeforeItPressesAButton()
    {
        Open<Probe>();
        var clicked = 0;
        // The focused field takes the first Enter to end its entry. Only the second press, with no
        // entry left, reaches the primary button.
        WidgetBuilder.Create<TextField>(View.Ui.Panel).Focus();
        var button = WidgetBuilder.Create<Button>(View.Ui.Panel, "primary");
        (button.Width, button.Height) = (200, 80);
        button.Clicked.Add(() => clicked++);
        Settle();
        Game.Host.Press(Key.Enter);
        Assert.Equal(0, clicked);
        Game.Host.Press(Key.Enter);
        Assert.Equal(1, clicked);
    }

    /// <summary>
    /// The second question appears where the first was just answered, so a quick second press must
    /// not answer it unread. A press after 0.8 seconds is ignored and one after 1.5 counts, except
    /// that the key does not confirm a dangerous question even then.
    /// </summary>
    [Theory]
    [InlineData(false, false, 0.8, 0)]
    [InlineData(false, true, 0.8, 0)]
    [InlineData(false, true, 1.5, 1)]
    [InlineData(true, false, 0.8, 0)]
    [InlineData(true, false, 1.5, 1)]
    [InlineData(true, true, 1.5, 0)]
    public void TheQuestionBehindAQuestionWaitsUntilItCanHaveBeenRead(bool byKey, bool isDangerous, double seconds, int answers)
    {
        var answered = 0;
        // The second question is asked through the stage's scope rather than straight from the
        // callback, so it opens once the first answer has been dealt with and does not depend on
        // the first view's life.
        UIInfoConfirmView.Ask("通用key提示", "退出登录提示", () =>
            Stage.Root.Scope.After(0, () => UIInfoConfirmView.Ask("通用key提示", "退出登录提示", () => answered++, isDangerous)));
        // The first question has the same waiting time, so two seconds pass before it is answered.
        Game.Host.Advance(2);
        Press();
        Game.Host.Advance(seconds);
        Press();
        Assert.Equal(answers, answered);

        void Press()
        {
            if (byKey)
            {
                Game.Host.Press(Key.Enter);
            }
            else
            {
                Game.Host.TapHastily("UIInfoConfirmView/Confirm", taps: 1);
            }
        }
    }

    [Fact]
    public void AnExplanationOutlivesANoticeButNotTheNextWindow()
    {
        // The notice opened next leaves the bubble alone, while the system window after it closes
        // the bubble.
        Open<UITipsBubbleView>(new UITipsBubbleModel("icon-gold", "currency_gold", "currency_gold_desc", Vector2.One));
        Open<UICommonPopupTipsView>(new UICommonPopupTipsModel("恭喜", "恭喜"));
        Assert.True(Manager.PanelIsOpen<UITipsBubbleView>());

        Open<UISystemOpenView>();
        Assert.False(Manager.PanelIsOpen<UITipsBubbleView>());
    }

    [Fact]
    public void PopUpsComeOneAtATimeAndWaitForBusyScreensAndGuides()
    {
        Open<BusyView>();
        Manager.InTutorial = true;
        // Two separate instances with equal content, so that Assert.Same can tell which of them is
        // on screen.
        var (first, second) = (Notice(), Notice());
        first.ignoreBlockViews = [nameof(BusyView)];
        Open<UIInfoRewardView>(first);
        Open<UIInfoRewardView>(second);
        Open<UIInfoRewardView>(new UIInfoRewardModel { onlyInPopupQueue = true });
        Assert.False(Manager.PanelIsOpen<UIInfoRewardView>());

        // With the tutorial over, the first notice shows although BusyView is open, because it
        // names that view in ignoreBlockViews. The second waits until BusyView closes. The model
        // marked onlyInPopupQueue does not appear even after that.
        Manager.InTutorial = false;
        Assert.Same(first, AfterClosing(null));
        Assert.Null(AfterClosing(nameof(UIInfoRewardView)));
        Assert.Same(second, AfterClosing(nameof(BusyView)));
        Assert.Null(AfterClosing(nameof(UIInfoRewardView)));
    }

    [Theory]
    [InlineData("closed")]
    [InlineData("dropped from the queue")]
    [InlineData("open at logout")]
    [InlineData("queued at logout")]
    public void ARewardNoticePaysExactlyOnce(string fate)
    {
        Manager.Open<UIInfoRewardView>(Notice());
        // Only these two fates let the notice reach the screen. In the other two it is ended
        // straight after the call to Open.
        if (fate is "closed" or "open at logout")
        {
            Settle();
        }

        Action end = fate switch
        {
            "closed" => Manager.Close<UIInfoRewardView>,
            "dropped from the queue" => Manager.ClearPopupCache,
            _ =>
            Manager.CloseAll
        };
        end();
        // A normal close may pay once its motion is over, so it gets a second. A dropped queue or
        // a logout must have paid already, without time to play.
        Game.Play(fate == "closed" ? 1 : 0);
        Assert.Equal(7, Wallet.GetNumber(GameConstants.CURRENCY_TYPE_DIAMOND));

        // Closing everything again must not pay the 7 diamonds a second time.
        Manager.CloseAll();
        Assert.Equal(7, Wallet.GetNumber(GameConstants.CURRENCY_TYPE_DIAMOND));
    }

    [Fact]
    public void WhatAClosingViewOpensDoesNotOutliveALogout()
    {
        Open<Probe>();
        // The hook runs while CloseAll is at work, so the view it opens arrives late and must
        // still be gone when CloseAll returns.
        View.Inside["closed"] = () => Manager.Open<UISystemOpenView>();
        Manager.CloseAll();
        Assert.Empty(Manager.ActiveViews);
    }

    [Fact]
    public void AScreenWaitsForTheMainScreenButNotForTheNextAccount()
    {
        Open<BusyView>();
        Manager.Open_WaitUntilReturnToMainViewScene(nameof(Probe));
        Game.Play(1);
        Assert.False(Manager.PanelIsOpen<Probe>());

        Manager.Close<BusyView>();
        Game.Play(1);
        // Kept before the user changes, since View gives another instance afterwards.
        var (old, oldRoot) = (View, View.Root!);
        Assert.True(old.IsOpen);

        // This request is still waiting behind the open probe when the user changes, and must be
        // dropped with the old account.
        Manager.Open_WaitUntilReturnToMainViewScene(nameof(BusyView));
        GameConstants.DEBUG_MODEL = false;
        Manager.ChangeUser();
        Game.Play(1);
        Assert.Empty(Manager.ActiveViews);
        Assert.True(oldRoot.IsDestroyed && old != View && !GameNotifycation.GetInstance().HasEventListener(MSG_SYSTEM_OPEN_REFRESH_VIEW));
    }

    [Fact]
    public void TheTopBarFollowsTheFrontmostWishAndCatchesOnlyItsOwnCoins()
    {
        Open<BusyView>();
        var bar = Manager.GetPanelView<UITopBarView>();
        Assert.Equal([1000, 1004], bar.Ui.Slots.Select(slot => slot.Root.Currency));

        Open<UISystemOpenView>();
        // The newer window's wish replaces the two slots of BusyView, and the bar moves to be the
        // last child of the window's layer.
        Assert.Equal([1001], bar.Ui.Slots.Select(slot => slot.Root.Currency));
        Assert.Same(bar.Root, Manager.GetPanelLayerTrans(UIPanelLayer.PopUp).Children[^1]);

        Wallet.AddCoinWithAnimation(1001, 3, Screen.Size / 2, false, true, CurrencyObtainPass.Default);
        // Currency 1000 has no slot in the bar now, so its 5 coins must not be caught: 3 icons
        // fly, not 8.
        MSG_FLYING_COIN.Post(1000, 5, Screen.Size / 2, true);
        Assert.Equal(3, bar.Ui.Slots[0].Root.Flyer.IconsInFlight);
        Game.Play(1.5);
        Assert.Equal((0, "3"), (bar.Ui.Slots[0].Root.Flyer.IconsInFlight, Game.TextOf("UITopBarView/Amount")));

        Manager.Close<UISystemOpenView>();
        Settle();
        Assert.Equal((2, UIPanelLayer.Normal), (bar.Ui.Slots.Count, bar.Args!.customLayer_runtime));
    }

    [Fact]
    public void AnIdleScreenAllocatesNothing()
    {
        Open<UISystemOpenView>();
        // Lets opening motions and first-use allocations finish before measuring. After that, a
        // single allocation on this thread in any frame fails the test, including one in the loop
        // that updates the manager.
        Game.Play(3);

        var before = GC.GetAllocatedBytesForCurrentThread();
        Game.Play(3);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void TheMaskTimesOutOnceUnlessItWasOpenedAgain()
    {
        var timeOuts = 0;
        Open<UITopMaskView>(new UITopMaskModel(true, 1) { timeOutCallback = () => timeOuts++ });
        // Reopening without a time-out cancels the pending one, so after two seconds the callback
        // has not run and the mask is still up.
        Manager.OpenTopMask();
        Game.Play(2);
        Assert.Equal((0, true), (timeOuts, Manager.PanelIsOpen<UITopMaskView>()));

        Open<UITopMaskView>(new UITopMaskModel(true, 1) { timeOutCallback = () => timeOuts++ });
        Game.Play(3);
        Assert.Equal((1, false), (timeOuts, Manager.PanelIsOpen<UITopMaskView>()));
    }

    private static UIInfoRewardModel Notice() => new() { TokenId = GameConstants.CURRENCY_TYPE_DIAMOND, TokenCount = 7 };

    /// <summary>
    /// Closes the named view, lets the motions end and returns the reward model on screen, or null
    /// if no reward view is open.
    /// </summary>
    private UIModel? AfterClosing(string? view)
    {
        Manager.Close(view ?? "");
        Settle();
        return Manager.PanelIsOpen<UIInfoRewardView>() ? Manager.GetPanelView<UIInfoRewardView>().Model : null;
    }

    /// <summary>
    /// A "hook&gt;step" is only stored here; Probe.Record later sends the inner step through this
    /// method again. Any other unknown word counts as a wait, so a misspelt step passes unnoticed.
    /// </summary>
    private void Take(string step)
    {
        switch (step.Split('>'))
        {
            case [var hook, var inner]:
                View.Inside[hook] = () => Take(inner);
                break;
            case ["open"]:
                Manager.Open<Probe>();
                break;
            case ["close"]:
                Manager.Close<Probe>();
                break;
            default:
                Settle();
                break;
        }
    }

    private sealed class Probe : UIBaseView<UIInfoTextScrollComponents>
    {
        public List<string> Calls { get; } = [];
        public Dictionary<string, Action> Inside { get; } = [];

        protected override void OnOpenFunction()
        {
            MSG_SYSTEM_OPEN_REFRESH_VIEW.Listen(OpenScope, Calls.Clear);
            Record("opened");
        }

        protected override void OnOpenAnimationDoneFunction() => Record("shown");

        protected override void OnCloseAnimationDoneFunction() => Record("hiding");

        protected override void OnCloseFunction() => Record("closed");

        private void Record(string hook)
        {
            Calls.Add(hook);
            // The step is removed before it runs. With "opened>open" the inner open logs "opened"
            // again, and a step still stored would call itself without end.
            if (Inside.Remove(hook, out var step))
            {
                step();
            }
        }
    }

    // It has the file of a screen that holds pop-ups back.
    private sealed class BusyView : UIBaseView<UIFirstPurchaseGiftpackageNewComponents>
    {
        public BusyView()
        {
            UIPanelLayer = UIPanelLayer.Normal;
            TopBarOperation = eTopBarOperationType.Display_NormalLayer;
            // These two currencies are the slots that the top bar test expects while this view is
            // in front.
            TopBarModel.ShowTokenIDs = [1000, 1004];
        }
    }
}
