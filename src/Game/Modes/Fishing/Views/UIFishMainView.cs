/*
 * Drives the fishing screen from the state of the boat, the fishing kernel and the result proxy.
 * OnLoadedFunction wires the buttons, and OnOpenFunction ties the listeners to OpenScope, so they
 * end when the screen closes. ShowState redraws what depends on that state and may be called at
 * any time; messages and a one-second tick do so. RefreshBoatState adds what follows arrival: the
 * drifting crate and, for a full boat, the offer to go back. Phase messages drive the sound, the
 * bars and the shaking.
 */
namespace Game.Modes.Fishing;

/// <summary>The screen while the boat is away: the voyage, and then the pond, where a tap on the water casts.</summary>
public sealed class UIFishMainView : UIBaseView<UIFishMainComponents>
{
    private const int FISH_PHYSICAL_AD_ID = 902;

    private int _reelSound;
    /// <summary>
    /// Starts at -1 so that a first report of 0 seconds still counts as a change and clears the
    /// text.
    /// </summary>
    private int _rest = -1;
    private UIFishFloatageView _floatage = null!;

    private static FishProxy Boat => FishProxy.GetInstance();

    private static FishingKernel Kernel => GameServer.GetInstance().GetFishingKernelWrapper();

    private static FishingResultProxy Result => FishingResultProxy.GetInstance();

    private static UIManager Views => UIManager.GetInstance();

    public override bool CanBeDismissed => true;

    public override void Dismiss() => FishingScene.Leave();

    protected override void OnLoadedFunction()
    {
        _reelSound = Views.GetLoopSoundID();
        Ui.Pond.Clicked.Add(OnPondTapped);
        Ui.Home.Clicked.Add(OnHomeTapped);
        Ui.Skip.Clicked.Add(AskToSkip);
        Ui.Bread.Clicked.Add(OfferStamina);
        _floatage = BuildPage<UIFishFloatageView>(Ui.Drift);
        Ui.Ponds.Clicked.Add(() => Views.Open<UIFishPondView>());
        Ui.Auto.Clicked.Add(() =>
        {
            MSG_FISHING_AUTO_PLAY_SWITCH.Post(false);
            Views.Open<UIFishingAutoView>();
        });
    }

    protected override void OnOpenFunction()
    {
        Ui.Scene.Open(OpenScope);
        Ui.Hud.Open(OpenScope);
        Ui.Orders.Open(OpenScope);
        // After this only OnBeginPhase sets the bars, so they are hidden here in case the last
        // opening ended in the middle of a phase.
        Ui.Bars.Active = false;
        MSG_FISHING_BEGIN_PHASE.Listen(OpenScope, (phase, _, _) => OnBeginPhase(phase));
        MSG_FISHING_END_PHASE.Listen(OpenScope, (phase, success, _) => OnEndPhase(phase, success));
        MSG_FISHING_ON_INTERRUPT.Listen(OpenScope, OnFishingInterrupt);
        MSG_COIN_AUTO_RECOVERY_CD.Listen(OpenScope, ShowRest);
        // The message brings no time with it, so 0 is passed to clear the countdown.
        MSG_COIN_AUTO_RECOVERY_FULL.Listen(OpenScope, currency => ShowRest(currency, seconds: 0));
        MSG_FISHING_ON_AUTO_PLAY_CHANGED.Listen(OpenScope, OnAutoPlayChanged);
        MSG_FISHING_AUTO_SELL.Listen(OpenScope, () => FishingItemHelper.SellFishAni(Ui.Trip.Position));
        MSG_FISHING_START.Listen(OpenScope, ShowState);
        MSG_FISH_ADD_BOAT.Listen(OpenScope, () =>
        {
            RefreshBoatState();
            Ui.Trip.Bump();
        });
        MSG_FISH_ARRIVED.Listen(OpenScope, RefreshBoatState);
        MSG_FISHTACKLE_CHANCED.Listen(OpenScope, type =>
        {
            if (type == TackleType.Boat)
            {
                RefreshBoatState();
            }
        });
        OpenScope.EverySecond(ShowState);
        // Closing while the reel turns would otherwise leave the sound looping, as this screen
        // would no longer hear of CatchResult.
        OpenScope.Defer(() => Views.StopLoopSound(_reelSound));
        RefreshBoatState();
    }

    protected override void RefreshLocalizationFunction() => ShowState();

    protected override void UpdateFunction(float deltaTime) => Ui.Reel.Value = Kernel.Progress;

    private static void OnPondTapped()
    {
        // A full boat sends the player back, unless something is still on the hook: then the tap
        // is passed on, so the catch can be dealt with first.
        if (Boat.BoatMax && !Result.IsItemOnHook)
        {
            Views.Open<UIFishBack2RestaurantView>();
            return;
        }

        MSG_FISHING_CLICK_MAIN_VIEW.Post();
        MSG_FISHING_AUTO_PLAY_SWITCH.Post(false);
    }

    private static void OnHomeTapped()
    {
        // During auto play a tap only stops it. Leaving takes another tap once no fishing is going
        // on; a tap during a manual catch does nothing.
        if (Result.IsAutoPlay)
        {
            MSG_FISHING_AUTO_PLAY_SWITCH.Post(false);
        }
        else if (!Kernel.IsFishing)
        {
            Views.Open<UIFishBack2RestaurantView>();
        }
    }

    /// <summary>
    /// Price is given the method itself and not a number, so the cost can be worked out anew while
    /// the dialog is open.
    /// </summary>
    private static void AskToSkip() => Views.Open<UISpendView>(new UISpendModel("fish_skip", Localization.Format("fish_skip_ask"))
    {
        Currency = GameConstants.CURRENCY_TYPE_BLUE_DIAMOND,
        Price = Boat.GetSkipCost,
        OnConfirm = _ => Boat.SkipTime(),
    });

    // What auto fishing was stopped for stays on the hook until the water is tapped.
    private static void OnFishingInterrupt(FishingInterruptReason reason, int itemID)
    {
        if (reason == FishingInterruptReason.CompleteOnceManually && itemID > 0)
        {
            FishingKernel.TryShowResultView();
        }
    }

    private static void OfferStamina() => MSG_VIDEO_OPEN_POPUP_VIEW.Post(
        new UIVideoPopupModel(FISH_PHYSICAL_AD_ID, Localization.Format("钓鱼面包广告二次确认框文字内容"), OnStaminaVideoDone)
        {
            Title = "钓鱼面包广告二次确认框标题",
        });

    private static void OnStaminaVideoDone(bool isWatched, object? userData)
    {
        // Nothing is gained if the video was not watched, the ad has no row, or its EffectNum_1 is
        // 0 or less.
        if (isWatched && AdSystem.GetInstance().GetAdTableData(FISH_PHYSICAL_AD_ID) is { EffectNum_1: > 0 and var stamina })
        {
            CoinProxy.GetInstance().Gain(GameConstants.CURRENCY_TYPE_FISH_PHYSICAL, (int)stamina, CurrencyObtainPass.广告);
        }
    }

    private void ShowState()
    {
        // The same two labels serve both halves of a trip: the time left while sailing, then the
        // load against the limit, such as 12/40.
        var isSailing = !Boat.isArrived;
        Ui.PondName.Text = FishPondProxy.GetInstance().Current.Name;
        Ui.TripTitle.Key = isSailing ? "航行时间" : "渔船容量";
        Ui.TripValue.Text = isSailing
            ? TimeHelper.FormatDuration(Boat.SecondsLeft) : $"{Boat.Data.BoatList.Count()}/{FishProxy.GetBoatLimitCount()}";
        (Ui.Skip.Active, Ui.Pond.Active) = (isSailing && Boat.GetSkipCost() > 0, !isSailing);
        Ui.Skip.Show(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, Boat.GetSkipCost());
        Ui.Bread.Active = !CoinProxy.GetInstance().CanAfford(GameConstants.CURRENCY_TYPE_FISH_PHYSICAL, 1);
        Ui.BreadFilm.Active = !AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(FISH_PHYSICAL_AD_ID);
        Ui.Reel.Active = Kernel.Phase is FishingPhase.BreakFree or FishingPhase.BreakFreeViolently;
        // This reads Reel.Active, so the line above must come first. The hint hides during the
        // voyage, reeling and a manual catch; auto play keeps it up between reelings.
        Ui.Hint.Active = !isSailing && !Ui.Reel.Active && (Result.IsAutoPlay || !Kernel.IsFishing);
        Ui.Hint.Key = Result.IsAutoPlay ? "委托钓鱼界面key08" : Result.IsItemOnHook ? "fish_look" : "fish_cast";
        Ui.PondsDot.ActiveValue = FishPondProxy.GetInstance().Unseen.Count > 0;
        Ui.AutoDot.ActiveValue = FishVipProxy.GetInstance().ShowRedDot();
    }

    private void ShowRest(int currency, int seconds)
    {
        // Other currencies and repeats of the same second are dropped, so the text is set only
        // when it changes.
        if (currency == GameConstants.CURRENCY_TYPE_FISH_PHYSICAL && seconds != _rest)
        {
            _rest = seconds;
            UIHelper.SetText(Ui.Rest, seconds > 0 ? TimeHelper.FormatTime(TimeFomatTypeEnum.NO_HOUR, seconds) : "");
        }
    }

    private void RefreshBoatState()
    {
        ShowState();
        // This method can run many times during one stay, so the crate's view is shown only if it
        // is not open yet.
        if (Boat.IsAtPond && !_floatage.IsOpen)
        {
            _floatage.ShowPanel();
        }

        if (Boat.IsAtPond && Boat.BoatMax)
        {
            Views.Open<UIFishBack2RestaurantView>();
        }
    }

    private void OnBeginPhase(FishingPhase phase)
    {
        ShowState();
        Ui.Bars.Active = phase == FishingPhase.BreakFreeViolently;
        Ui.Bars.BorderColor = Theme.ColorOf(Result.IsKing ? "chosen" : "plum-4");
        // The reel loop begins with BreakFree and is not stopped by BreakFreeViolently; it runs on
        // until CatchResult or the close of the screen.
        if (phase == FishingPhase.BreakFree)
        {
            Views.PlayLoopSound(_reelSound, "fish-reel");
        }
        else if (phase == FishingPhase.CatchResult)
        {
            Views.StopLoopSound(_reelSound);
        }
        else if (Ui.Bars.Active && !Comfort.ReducedMotion)
        {
            Ui.Scene.Shake(new Vector2(0, 7), Kernel.Duration);
        }
    }

    private static void OnEndPhase(FishingPhase phase, bool success)
    {
        // The "or" belongs to the pattern, so !success guards both phases: a BreakFreeViolently
        // that succeeds shows no tip.
        if (!success && phase is FishingPhase.BreakFree or FishingPhase.BreakFreeViolently)
        {
            UICommonTools.ShowTips(phase == FishingPhase.BreakFree ? "tips文字key14" : "tips文字key15");
        }
    }

    private void OnAutoPlayChanged(bool isOn)
    {
        ShowState();
        if (!isOn)
        {
            UICommonTools.ShowTips("tips文字key16");
        }
    }
}
