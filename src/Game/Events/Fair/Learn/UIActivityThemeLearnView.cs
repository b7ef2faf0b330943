/*
 * Shows the prizes of the present stage and lets the player draw one, open the ticket shelf or
 * watch a video for currency. Learn leaves the drawing to SummonOnceTime and puts the prize in an
 * overlay, while the grid below stays as it was until PutPrizeAway redraws it. That matters
 * because a draw that completes a stage has already moved the run to the next one. ShowButtons is
 * kept apart from the grid so that it can run every second.
 */
using static Game.Events.Fair.ActivityThemeSummonSystem;

namespace Game.Events.Fair;

/// <summary>The stall where tickets are turned into the prizes of the present stage.</summary>
public sealed class UIActivityThemeLearnView : UIBaseView<UIActivityThemeLearnComponents>
{
    private const float RevealSeconds = 0.1f;

    private static AdTableData Video => Rows<AdTableData>.Get(AdID);

    public override UIModel? CreateSample() => ThemeSamples.BeginRun();

    protected override void OnLoadedFunction()
    {
        Ui.Learn.Clicked.Add(Learn);
        Ui.Award.Clicked.Add(PutPrizeAway);
        Ui.Help.Clicked.Add(() => UIManager.GetInstance().Open<UIActivityThemeLearnHelpView>());
        Ui.Shop.Clicked.Add(() => ShopSystem.GetInstance()
            .OpenShopShlefPopupView(
                ShelfID, onPurchasedDone: ThemeSpending.BookAs(BIEventEnum.eActivityThemeCommonEventType.BuyCoinPackageSuccessed)));
        // The ad's row supplies both the currency and the amount, cast to whole numbers.
        Ui.Video.Clicked.Add(() => UIVideoPopupModel.Offer(AdID, Localization.Format("广告二次确认key04"), () =>
            CoinProxy.GetInstance().Gain((int)Video.EffectNum_1, (int)Video.EffectNum_2, ActivityThemeSystem.Reason)));
    }

    protected override void OnOpenFunction()
    {
        Ui.Award.Active = false;
        Ui.Keeper.ShowRole(ActivityThemeProxy.CurrentStorageHelper.BasicRoleID);
        // Each draw makes this check too; here it covers a stage that is already complete in the
        // stored run, which would show only claimed prizes.
        CheckAndStartNextStage();
        OpenScope.EverySecond(ShowButtons);
    }

    protected override void RefreshLocalizationFunction()
    {
        var stage = ActivityThemeProxy.CurrentStorageHelper.SummonData.StageID;
        // The cards are dealt out one by one only while nothing of the stage has been drawn: the
        // first at once, the sixth after 0.5 seconds.
        var isNew = !ObtainedAwardIDList().Any();
        Ui.Stage.Format("fair_learn_stage", stage, GetMaxStageID());
        Ui.Prizes.Show([.. CurrentStageAllAwardIDList().Index()], (cell, prize) =>
        {
            cell.Card.Show(Rows<ActivityThemeSummonTableData>.Get(prize.Item).Look);
            cell.Card.IsClaimed = ObtainedAwardIDList().Contains(prize.Item);
            if (isNew)
            {
                cell.Card.Reveal(prize.Index * RevealSeconds, withSound: false);
            }
        });
        ShowButtons();
    }

    private void ShowButtons()
    {
        Ui.Learn.RestsFor(HasPrizesLeft ? null : "shop_sold_out");
        UIHelper.SetPrice(Ui.Tickets, CurrencyType_Learn, CurrencyCount_Learn);
        Ui.LearnDot.ActiveValue = HasRedpoint_learn();
        // Null means that more tickets are of use, and only then can the shop and the video be
        // open. Otherwise it holds the reason they rest: enough tickets for the prizes left, or no
        // prizes left at all.
        var hasEnough = NeedsTickets ? null : HasPrizesLeft ? "fair_tickets_enough" : "shop_sold_out";
        // The shelf is examined only when tickets are needed, as the left side already gives a
        // reason in the other cases.
        Ui.Shop.RestsFor(hasEnough ?? (ShelfIsEffective() ? null : "shop_sold_out"));
        Ui.ShopDot.ActiveValue = HasRedpoint_package();
        Ui.Video.Show(AdID, Video.CurrencyText, hasEnough);
    }

    private void Learn()
    {
        // Null means that nothing was drawn or spent, so the ticket display refuses and the
        // overlay stays closed.
        if (SummonOnceTime(Ui.Learn.Position) is not { } prize)
        {
            Ui.Tickets.Refuse();
            return;
        }

        var isGold = prize.awardType == ActivityThemeSummonTableData.AwardType.OnHookTime;
        Ui.Award.Active = true;
        Ui.Won.Show(prize.Look);
        Ui.Won.Reveal(0);
        Ui.WonName.Text = isGold ? $"{prize.Look.Name} +{GetGetGoldSpeed() * prize.awardCount}" : prize.Look.Name;
        Ui.Confetti.Play();
        Ui.Keeper.PlayOnce("cheer");
        ShowButtons();
    }

    private void PutPrizeAway()
    {
        Ui.Award.Active = false;
        // Marks the prize as claimed or, if it completed the stage, deals out the new stage's
        // cards.
        RefreshLocalizationFunction();
    }
}
