using System.Numerics;

namespace Game.Modes.Fishing;

/// <summary>The screen while the boat is away: the voyage, and then the pond, where a tap on the water casts.</summary>
public sealed class UIFishMainView : UIBaseView<UIFishMainComponents>
{
    private const int FISH_PHYSICAL_AD_ID = 902;

    private int _reelSound;
    private int _boxClock;

    private static FishProxy Boat => FishProxy.GetInstance();

    private static FishingKernel Kernel => GameServer.GetInstance().GetFishingKernelWrapper();

    private static FishingResultProxy Result => FishingResultProxy.GetInstance();

    private static UIManager Views => UIManager.GetInstance();

    private static int BoxAdID => FishBaseConfig.Int(FishParameter.FloatingBox, 2);

    public override bool CanBeDismissed => true;

    public override void Dismiss() => FishingScene.Leave();

    protected override void OnLoadedFunction()
    {
        _reelSound = Views.GetLoopSoundID();
        Ui.Pond.Clicked.Add(OnPondTapped);
        Ui.Home.Clicked.Add(OnHomeTapped);
        Ui.Skip.Buys(() => Boat.SkipTime());
        Ui.Crate.Clicked.Add(OfferBait);
        Ui.Bread.Clicked.Add(OfferStamina);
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
        Ui.Bars.Active = false;
        MSG_FISHING_BEGIN_PHASE.Listen(OpenScope, (phase, _, _) => OnBeginPhase(phase));
        MSG_FISHING_END_PHASE.Listen(OpenScope, (phase, success, _) => OnEndPhase(phase, success));
        MSG_FISHING_ON_INTERRUPT.Listen(OpenScope, (_, _) => ShowResult());
        MSG_FISHING_ON_AUTO_PLAY_CHANGED.Listen(OpenScope, OnAutoPlayChanged);
        MSG_FISHING_AUTO_SELL.Listen(OpenScope, () => FishingItemHelper.SellFishAni(Ui.Trip.Position));
        MSG_FISHING_START.Listen(OpenScope, ShowState);
        MSG_FISH_ADD_BOAT.Listen(OpenScope, OnLoaded);
        MSG_FISH_ARRIVED.Listen(OpenScope, ShowState);
        OpenScope.EverySecond(OnSecond);
        OpenScope.Defer(() => Views.StopLoopSound(_reelSound));
        ShowResult();
    }

    protected override void RefreshLocalizationFunction() => ShowState();

    protected override void UpdateFunction(float deltaTime) => Ui.Reel.Value = Kernel.Progress;

    private static void ShowResult()
    {
        if (Result.IsItemOnHook && Kernel.Phase == FishingPhase.Show && !Views.PanelIsOpen<UIFishingResultView>())
        {
            Views.Open<UIFishingResultView>();
        }
    }

    private static void OnPondTapped()
    {
        if (Result.IsItemOnHook && Kernel.Phase == FishingPhase.Show)
        {
            ShowResult();
        }
        else if (Boat.IsAtPond && Boat.BoatMax)
        {
            Views.Open<UIFishBack2RestaurantView>();
        }
        else if (Boat.IsAtPond)
        {
            MSG_FISHING_CLICK_MAIN_VIEW.Post();
            MSG_FISHING_AUTO_PLAY_SWITCH.Post(false);
        }
    }

    private static void OnHomeTapped()
    {
        MSG_FISHING_AUTO_PLAY_SWITCH.Post(false);
        if (!Kernel.IsFishing)
        {
            Views.Open<UIFishBack2RestaurantView>();
        }
    }

    private static void OfferStamina() => MSG_VIDEO_OPEN_POPUP_VIEW.Post(
        new UIVideoPopupModel(FISH_PHYSICAL_AD_ID, Localization.Format("钓鱼面包广告二次确认框文字内容"), OnStaminaVideoDone)
        {
            Title = "钓鱼面包广告二次确认框标题",
        });

    private static void OnStaminaVideoDone(bool isWatched, object? userData)
    {
        if (isWatched && AdSystem.GetInstance().GetAdTableData(FISH_PHYSICAL_AD_ID) is { EffectNum_1: > 0 and var stamina })
        {
            CoinProxy.GetInstance().Gain(GameConstants.CURRENCY_TYPE_FISH_PHYSICAL, (int)stamina, CurrencyObtainPass.广告);
        }
    }

    private void ShowState()
    {
        var isSailing = !Boat.isArrived;
        Ui.PondName.Text = FishPondProxy.GetInstance().Current.Name;
        Ui.TripTitle.Key = isSailing ? "航行时间" : "渔船容量";
        Ui.TripValue.Text = isSailing
            ? TimeHelper.FormatDuration(Boat.SecondsLeft) : $"{Boat.Data.BoatList.Count()}/{FishProxy.GetBoatLimitCount()}";
        Ui.Skip.Active = isSailing;
        Ui.Skip.Show(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, Boat.GetSkipCost());
        Ui.Reel.Active = Kernel.Phase is FishingPhase.BreakFree or FishingPhase.BreakFreeViolently;
        Ui.Hint.Active = !isSailing && !Ui.Reel.Active && (Result.IsAutoPlay || (!Kernel.IsFishing && !Result.IsItemOnHook));
        Ui.Hint.Key = Result.IsAutoPlay ? "委托钓鱼界面key08" : "fish_cast";
        Ui.PondsDot.ActiveValue = FishPondProxy.GetInstance().Unseen.Count > 0;
        Ui.AutoDot.ActiveValue = FishVipProxy.GetInstance().ShowRedDot();
    }

    private void OnSecond()
    {
        ShowState();
        var (pause, stay) = (FishBaseConfig.Int(FishParameter.FloatingBox), FishBaseConfig.Int(FishParameter.FloatingBox, 3));
        _boxClock = Boat.IsAtPond ? (_boxClock + 1) % (pause + stay) : 0;
        if (_boxClock == pause && !AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(BoxAdID))
        {
            Ui.Crate.Enter();
        }
        else if (_boxClock == 0 && Ui.Crate.IsPresent)
        {
            Ui.Crate.Exit();
        }
    }

    private void OfferBait()
    {
        _boxClock = 0;
        Ui.Crate.Exit();
        var bait = Rng.Pick(FishBaitTableData.Of(FishPondProxy.GetInstance().CurrentFishPondID));
        var gift = new DropResultItem(DropContentItemType.FishingBait, bait.ID, 1);
        UIVideoPopupModel.Offer(BoxAdID, Localization.Format("看广告领鱼饵"),
            () => UICommonTools.ShowRewards(DropSystem.GetInstance().DropItem(gift, CurrencyObtainPass.钓鱼飞行宝箱)));
    }

    private void OnBeginPhase(FishingPhase phase)
    {
        ShowState();
        Ui.Bars.Active = phase == FishingPhase.BreakFreeViolently;
        Ui.Bars.BorderColor = Theme.ColorOf(Result.IsKing ? "chosen" : "plum-4");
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

    private void OnLoaded()
    {
        ShowState();
        Ui.Trip.Bump();
        if (Boat.BoatMax)
        {
            Views.Open<UIFishBack2RestaurantView>();
        }
    }
}
