/*
 * Redraws the aquarium's upgrade from the proxy's level and data, so the only state kept here is
 * the chosen number of cards. Buying a step, building, and shortening the time by cards, ad or
 * diamonds run through Work, which redraws and plays its effects only if the action reports
 * success. The end of the building time arrives as a message instead, which closes what is open on
 * top before it celebrates.
 */
using static Game.Config.GameConstants;

namespace Game.Modes.Fishing;

/// <summary>The growth of the aquarium: its steps, the building time and the three ways to shorten it.</summary>
public sealed class UIFishbowlUpgradeView : UIBaseView<UIFishbowlUpgradeComponents>
{
    /// <summary>
    /// ChooseCards keeps this between 1 and the usable tickets, or at 1 when there are none.
    /// </summary>
    private int _cardCount = 1;

    private static FishbowlProxy Tank => FishbowlProxy.GetInstance();

    private static int AdID => FishBaseConfig.Int(FishParameter.AquariumAd);

    private static string AdSaving => TimeHelper.GetHaveHourTimeFormat(FishBaseConfig.Int(FishParameter.AquariumAdSeconds));

    /// <summary>
    /// The card panel is a layer inside this view, so the first dismissal closes only the panel and
    /// the next one the view.
    /// </summary>
    public override void Dismiss()
    {
        if (Ui.Cards.Active)
        {
            CloseCards();
        }
        else
        {
            CloseSelf();
        }
    }

    protected override void OnLoadedFunction()
    {
        Ui.Step.Clicked.Add(BuyStep);
        Ui.Build.Clicked.Add(() => Work(FishbowlSystem.Upgrade));
        Ui.Card.Buys(OpenCards);
        WireCardStep(Ui.Minus, -1);
        WireCardStep(Ui.Plus, +1);
        Ui.UseCards.Buys(SpendCards);
        Ui.CardPanel.CloseButton.Clicked.Add(CloseCards);
        Ui.TipsOpen.Clicked.Add(() => Ui.TipsClose.Active = true);
        Ui.TipsClose.Clicked.Add(() => Ui.TipsClose.Active = false);
        Ui.Skip.Clicked.Add(AskToSkip);
        Ui.Video.Clicked.Add(() =>
            UIVideoPopupModel.Offer(AdID, Localization.Format("水族箱二次确认文字内容", AdSaving), () => Work(FishbowlSystem.ReduceByAd)));
    }

    protected override void OnOpenFunction()
    {
        CloseCards();
        // The time left is read anew at each redraw, so this is what makes the countdown and the
        // bar move.
        OpenScope.EverySecond(RefreshLocalizationFunction);
        MSG_FISHBOWL_UPGRADE_DONE.Listen(OpenScope, () =>
        {
            // The skip popup and the card panel would otherwise go on offering to shorten a
            // building time that is over.
            UIManager.GetInstance().Close<UISpendView>();
            CloseCards();
            Ui.Confetti.Play();
            SoundManager.GetInstance().PlayOneshotSound("level-up");
            RefreshLocalizationFunction();
        });
    }

    protected override void RefreshLocalizationFunction()
    {
        var (level, data) = (Tank.Level, Tank.Data);
        Ui.Level.Format("水族箱升级当前等级", level.ID);
        Ui.Heading.Key = data.Upgrading ? "升级中水族箱小标题文字" : "升级水族箱小标题文字";
        Ui.Site.Active = Ui.Works.Active = level.Next != null;
        Ui.NextLevel.Text = level.Next == null ? Localization.Format("水族箱最大等级") : Localization.Format("水族箱升级下一等级", level.Next.ID);
        Ui.Lines.Show(FishingConstant.FishingBagGroups, (line, group) =>
        {
            var room = level.StorageCapicity(group);
            // At the last level there is no next room; the comparison with null is then false, so
            // the line shows the text for the highest level.
            var (later, isWider) = (level.Next?.StorageCapicity(group), level.Next?.StorageCapicity(group) > room);
            var next = later == null ? Localization.Format("水族箱最大等级") : Localization.Format("水族箱升级后容量文字", later);
            line.Root.Show(Localization.Format($"水族箱升级容量文字{(int)group}", room), isWider ? "" : next, isWider ? next : null);
        });
        Ui.Time.Active = !data.Upgrading;
        Ui.Time.Text = Localization.Format("升级水族箱时间") + TimeHelper.GetHaveHourTimeFormat(level.LevelUpTime);
        // The bar shows elapsed time while building and bought steps otherwise: with 900 of 3600
        // seconds left it stands at 0.75, with 2 of 5 steps at 0.4. The casts keep the fraction.
        Ui.Bar.Value = data.Upgrading ? 1 - ((float)Tank.SecondsLeft / level.LevelUpTime) : (float)data.Progress / level.Strengthen;
        Ui.BarText.Text = data.Upgrading ? TimeHelper.GetHaveHourTimeFormat(Tank.SecondsLeft) : $"{data.Progress}/{level.Strengthen}";
        // The last mark hides its line, so 5 steps get 4 dividers; without steps a single mark
        // remains, also without its line.
        Ui.Marks.Show([.. Enumerable.Range(1, FishbowlSystem.NeedsSteps ? level.Strengthen : 1)],
            (mark, step) => mark.Line.Active = FishbowlSystem.NeedsSteps && step < level.Strengthen);
        (Ui.Step.Active, Ui.Build.Active) = (FishbowlSystem.NeedsSteps, FishbowlSystem.CanUpgrade);
        Ui.Step.Show(level.StrengthenNumtype, level.StrengthenNum);
        ShowShortCuts();
    }

    private void ShowShortCuts()
    {
        Ui.Card.Active = Ui.Skip.Active = Tank.Data.Upgrading;
        Ui.Video.Active = Tank.Data is { Upgrading: true, AdTimes: 0 };
        Ui.Video.Show(AdID, Localization.Format("升级水族箱广告按钮", AdSaving));
        var cardSaving = TimeHelper.GetHaveHourTimeFormat(FishBaseConfig.Int(FishParameter.AquariumCardSeconds));
        Ui.Card.Text = Localization.Format("加速卡使用时间描述") + cardSaving;
        Ui.Card.Show(CURRENCY_TYPE_FISH_ACCELERATOR_CARD, 1);
        Ui.Skip.Show(CURRENCY_TYPE_BLUE_DIAMOND, Tank.GetSkipCost());
        // Clamps the choice again at each redraw, because the number of usable tickets may have
        // changed since it was made.
        ChooseCards(_cardCount);
    }

    private void WireCardStep(Button button, int step)
    {
        // Reads the count at each call, so a held button goes on from the last value; the clamp
        // stops it at either end.
        void Step() => ChooseCards(_cardCount + step);
        button.Clicked.Add(Step);
        LongPressListener.Repeat(button, Step);
    }

    private void OpenCards()
    {
        ChooseCards(1);
        Ui.Cards.Active = true;
        Ui.CardPanel.PopIn();
    }

    private void CloseCards() => Ui.Cards.Active = Ui.TipsClose.Active = false;

    /// <summary>
    /// With 3 usable tickets a count of 4 becomes 3, shown as 3/3 with plus disabled. Without
    /// tickets the total is still taken as 1, which keeps the clamp's range valid and shows 1/1
    /// with both buttons disabled.
    /// </summary>
    private void ChooseCards(int count)
    {
        var total = Math.Max(1, FishbowlSystem.UsableTickets);
        _cardCount = Math.Clamp(count, 1, total);
        (Ui.Minus.Interactable, Ui.Plus.Interactable) = (_cardCount > 1, _cardCount < total);
        Ui.CardCount.Text = $"{_cardCount}/{total}";
        Ui.CardTime.Text = Localization.Format("加速卡使用时间描述")
            + TimeHelper.GetHaveHourTimeFormat(_cardCount * FishBaseConfig.Int(FishParameter.AquariumCardSeconds));
        Ui.UseCards.Show(CURRENCY_TYPE_FISH_ACCELERATOR_CARD, _cardCount);
    }

    /// <summary>
    /// The price is handed over as a method rather than a number, so it can be worked out again as
    /// the time left shrinks.
    /// </summary>
    private void AskToSkip() => UIManager.GetInstance().Open<UISpendView>(
        new UISpendModel("升级水族箱加速按钮", Localization.Format("fish_tank_skip"))
        {
            Currency = CURRENCY_TYPE_BLUE_DIAMOND,
            Price = Tank.GetSkipCost,
            OnConfirm = _ => Work(Tank.SkipTime),
        });

    /// <summary>
    /// The purchase runs inside the condition, and its result picks the message.
    /// </summary>
    private void BuyStep() =>
        UICommonTools.ShowTips(Work(FishbowlSystem.BuyProgress) ? "强化水族箱成功系统飘字" : "强化水族箱鱼币不足系统飘字");

    private void SpendCards()
    {
        CloseCards();
        // Closing the panel leaves the count alone, and Work runs the action at once, before its
        // redraw can clamp the count to the tickets that remain.
        Work(() => FishbowlSystem.ReduceByTicket(_cardCount));
    }

    /// <summary>
    /// Runs the action and passes on its result; a false one returns early, without redraw, bump or
    /// sound.
    /// </summary>
    private bool Work(Func<bool> work)
    {
        if (!work())
        {
            return false;
        }

        RefreshLocalizationFunction();
        Ui.Bowl.Bump();
        SoundManager.GetInstance().PlayOneshotSound("hammer");
        return true;
    }
}
