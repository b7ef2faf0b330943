/*
 * Runs the idle reward window as three steps that share one set of cards. Opening it brings both
 * piles up to date and enters Main; Collect pays the main pile and then moves on to the extra pile
 * or closes. Offer shows what a video would bring, and Granted follows once that video is paid
 * for, where TakeBonus collects the pile. Enter is the one place that changes the step, and it
 * redraws everything that depends on it.
 */
namespace Game.Growth;

/// <summary>Shows the idle pile and pays it out; then offers the extra pile, when that is ready.</summary>
public sealed class UIOnHookAwardView : UIBaseView<UIOnHookAwardComponents>
{
    /// <summary>The icons that one collection spreads over its cards.</summary>
    public const int FlyingIconMaxNum = 30;

    private const int MinutesPerHour = 60;
    private const int CardsThatPop = 12;

    private Step _step;
    /// <summary>
    /// Whether the main pile was taken since the window opened. LeaveBonus goes by it: close if so,
    /// otherwise return to the main pile.
    /// </summary>
    private bool _isCollected;

    private enum Step
    {
        Main,
        Offer,
        /// <summary>
        /// The video is paid for, but the pile reaches the wallet only when TakeBonus succeeds.
        /// </summary>
        Granted,
    }

    private static OnHookSystem Idle => OnHookSystem.GetInstance();

    /// <summary>
    /// The daily video limit does not matter for a pile that is already paid for.
    /// </summary>
    private static bool IsBonusOffered => Idle.EnableCollectExtendBonus()
        && (Idle.IsExtendBonusPaid || !AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(OnHookSystem.AdID));

    private IdlePot Pot => _step == Step.Main ? OnHookProxy.GetInstance().Accrued : OnHookProxy.GetInstance().ExtendBonus;

    private long Minutes =>
        _step == Step.Main ? Idle.GetCalculateAwardOnHookTime() : Idle.TimeSpace_CalculateExtendBonus / TimeHelper.SecondsPerMinute;

    public override UIModel CreateSample()
    {
        SystemManagement.GetInstance().OpenSystemByGM(SystemIds.IdleReward);
        var saved = OnHookProxy.GetInstance();
        // Both stamps get the same past time, so the accrual on opening counts the whole stretch:
        // a cap of 14 hours gives a pile of 9.
        saved.timeStamp_StartTiming = saved.timeStamp_LastCalculateAwawrd = TimeHelper.GetTimeStamp() - (Idle.MaxTime_Second * 9 / 14);
        return new UIModel { onlyInPopupQueue = true };
    }

    // A video that was watched must pay, however the window is left; if it cannot now, the pile waits for the next visit.
    public override void Dismiss()
    {
        if (_step == Step.Granted)
        {
            TakeBonus(onRefused: CloseSelf);
        }
        else
        {
            CloseSelf();
        }
    }

    [Jump(SystemIds.IdleReward)]
    internal static void Jump(object? args) => UIManagerExtension.GoTo<UIOnHookAwardView>(new UIModel { ignorePopupQueue = true });

    protected override void OnLoadedFunction()
    {
        Ui.Collect.Clicked.Add(Collect);
        Ui.Bonus.Clicked.Add(OfferBonus);
        Ui.Video.Clicked.Add(OfferVideo);
        Ui.Decline.Clicked.Add(LeaveBonus);
        // With no onRefused, a refused take leaves the window on this step, so the player can try
        // again.
        Ui.Take.Clicked.Add(() => TakeBonus());
    }

    protected override void OnOpenFunction()
    {
        _isCollected = false;
        // Both piles must be up to date before Enter reads them.
        Idle.CalculateOnHookAward();
        Idle.CalculateOnHookAward_ExtendBonus();
        // When the rest ends, the system rolls the extra pile before it posts this message, so the
        // strip switches from countdown to offer on the same tick.
        MSG_ONHOOK_TIMER.Listen(OpenScope, _ => ShowBonusStrip());
        Ui.Hero.ShowRole(Player.GetInstance().CurrentRoleID);
        Enter(Step.Main);
    }

    protected override void RefreshLocalizationFunction()
    {
        ShowGreeting();
        ShowBonusStrip();
        var fullMinutes = Idle.MaxTime_Second / TimeHelper.SecondsPerMinute;
        Ui.Speed.Format("idle_speed", UIHelper.FormatAmount(Idle.GetGetGoldSpeed()));
        Ui.Tribute.Active = OnHookSystem.LordsShare > 0;
        Ui.Tribute.Format("idle_tribute", UIHelper.FormatPercent(OnHookSystem.LordsShare));
        // The lower bound of 1 avoids a division by zero when the cap is under a minute.
        Ui.Time.Value = (float)Minutes / Math.Max(1, fullMinutes);
        Ui.TimeText.Text = TimeHelper.FormatSpan(Minutes * TimeHelper.SecondsPerMinute);
        Ui.Limit.Format(Minutes < fullMinutes ? "idle_full_at" : "idle_full", TimeHelper.FormatSpan(Idle.MaxTime_Second));
        Ui.Video.Show(OnHookSystem.AdID, Localization.Format("按钮免费"));
    }

    private void Enter(Step step)
    {
        // Must be set first, since Pot, Minutes and the greeting all depend on it.
        _step = step;
        var pot = Pot;
        Ui.Collect.Active = Ui.BonusStrip.Active = Ui.Gauge.Active = step == Step.Main;
        Ui.Choice.Active = step == Step.Offer;
        Ui.Take.Active = step == Step.Granted;
        Ui.Collect.RestsFor(Idle.ShowEntryButonRedPoint() ? null : "rest_nothing_yet");
        // The cards show what would be paid, after the sidekicks' share and the wallet limits; the
        // raw pot goes along so that ShowThing can tell the two apart.
        Ui.Things.Cards.Show(OnHookSystem.Payable(pot).Things(), (card, thing) => ShowThing(card.Root, thing, pot));
        Ui.Well.Active = Ui.Things.Cards.Count > 0;
        Ui.Scroller.Offset = Vector2.Zero;
        RefreshLocalizationFunction();
        Present(pot.Gold);
    }

    private void Present(OperationData gold)
    {
        // Counts a share from 0 to 1 and scales the gold by it, so that halfway the text shows
        // half the amount.
        Ui.Gold.CountUp(0, 1, share => UIHelper.FormatAmount(gold * share));
        Ui.Hoard.SetScale(Minutes switch
        {
            < MinutesPerHour => 0.6f,
            < 4 * MinutesPerHour => 0.8f,
            _ => 1,
        });
        Ui.Coins.Play();
        Ui.Hero.SlideIn(delay: 0.1f);
        Ui.Bubble.PopIn(from: 0.4f, delay: 0.3f);
        foreach (var (index, card) in Ui.Things.Cards.Take(CardsThatPop).Index())
        {
            card.Root.Reveal(0.15f + (index * 0.05f), withSound: false);
        }

        if (_step == Step.Granted)
        {
            Ui.Confetti.Play();
            UIManager.GetInstance().PlayOneShot("chest-open");
        }
    }

    // What the sidekicks add stands apart.
    private static void ShowThing(ItemCard card, DropResultItem thing, IdlePot pot)
    {
        card.Show(thing);
        // With 10 piled and 12 payable the card reads x10+2. If a wallet limit brings the payable
        // count down to the piled one or below, the plain count stays.
        if (pot.Props.TryGetValue(thing.ID, out var piled) && thing.Count > piled)
        {
            card.Count.Text = $"x{piled}+<color=#00ff00>{thing.Count - piled}</color>";
        }
    }

    private void ShowGreeting()
    {
        var isReturn = _step == Step.Main && Args is { onlyInPopupQueue: true };
        var titleKey = _step switch
        {
            Step.Offer => "额外奖励标题文字",
            Step.Granted => "获得额外奖励标题文字",
            _ => isReturn ? "idle_welcome" : "entry_idle",
        };
        Ui.Title.Format(titleKey, NickName.Literal(PlayerInfoProxy.GetInstance().NickName));
        Ui.Line.Format(isReturn ? "idle_welcome_line" : "idle_minutes", Minutes);
    }

    private void ShowBonusStrip()
    {
        var worth = TimeHelper.FormatSpan(Idle.TimeSpace_CalculateExtendBonus);
        Ui.BonusTitle.Format("idle_bonus_title", worth);
        Ui.BonusLine.Format("idle_bonus_video", worth);
        if (Idle.IsExtendBonusPaid)
        {
            Ui.Bonus.SetTexts(Localization.Format("额外奖励按钮文字"));
            Ui.Bonus.SetInteractable(true);
        }
        else if (Idle.EnableCollectExtendBonus() || AdProxy.GetInstance().ReachUpperLimit_TodayPlayTimes(OnHookSystem.AdID))
        {
            Ui.Bonus.Show(OnHookSystem.AdID, Localization.Format("额外奖励按钮文字"));
        }
        else
        {
            Ui.BonusLine.Key = "额外奖励冷却时间";
            Ui.Bonus.SwitchPart(showCDPart: true);
            Ui.Bonus.SetInteractable(false);
            Ui.Bonus.SetCountdown(Idle.ExtendBonusSecondsLeft);
        }
    }

    private void Collect() => Idle.CollectAllOnHookAward(Ui.GoldIcon.Position, isGranted =>
    {
        if (!isGranted)
        {
            return;
        }

        _isCollected = true;
        // Has to run before OfferBonus, because Enter replaces the cards that the icons fly from.
        FlyThings(limitByCount: true);
        if (IsBonusOffered)
        {
            OfferBonus();
        }
        else
        {
            CloseSelf();
        }
    });

    private void OfferBonus() => Enter(Idle.IsExtendBonusPaid ? Step.Granted : Step.Offer);

    private void OfferVideo() =>
        UIVideoPopupModel.Offer(OnHookSystem.AdID, Localization.Format("额外奖励二次确认框文字内容"), () =>
        {
            // Marked before the pile is taken, and kept in the player's prefs, so a refused
            // tribute or a closed window does not cost the player the video.
            Idle.IsExtendBonusPaid = true;
            Enter(Step.Granted);
        });

    private void TakeBonus(Action? onRefused = null)
    {
        // Without gold in the extra pile there is nothing to collect, so the step ends without a
        // payment.
        if (!Idle.EnableCollectExtendBonus())
        {
            FinishBonus();
            return;
        }

        Idle.CollectAllOnHookAward_ExtendBonus(Ui.GoldIcon.Position, isGranted =>
        {
            if (isGranted)
            {
                FlyThings(limitByCount: false);
                FinishBonus();
            }
            else
            {
                onRefused?.Invoke();
            }
        });
    }

    private void FinishBonus()
    {
        LeaveBonus();
        ShopSystem.GetInstance().OpenPopupShelf_ADFree();
    }

    private void LeaveBonus()
    {
        if (_isCollected)
        {
            CloseSelf();
        }
        else
        {
            Enter(Step.Main);
        }
    }

    private void FlyThings(bool limitByCount)
    {
        UIManager.GetInstance().PlayOneShot("collect");
        float total = Ui.Things.Cards.Sum(card => card.Root.Item!.Count);
        foreach (var card in Ui.Things.Cards)
        {
            // Each card gets icons in proportion to its count, rounded down but at least one.
            // Counts of 3 and 1 give 22 and 7 icons; with limitByCount they give 3 and 1, as no
            // card then sends more icons than it has things.
            var count = card.Root.Item!.Count;
            var share = (int)(count / total * FlyingIconMaxNum);
            card.Root.Fly((int)Math.Max(1, limitByCount ? Math.Min(share, count) : share));
        }
    }
}
