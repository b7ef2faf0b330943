/*
 * Draws the ladder of levels, the countdowns and the final prize, and starts the current level
 * through SheepSystem. The view holds no progress of its own: RefreshLocalizationFunction redraws
 * it from SheepLevelSelectProxy on opening, when the activity changes state, when its countdown
 * ends, and after a box or the final prize has been asked for. Button handlers are attached on
 * load, the state listener on opening.
 */
using Game.Events.PurchaseEvents;

namespace Game.Events.Sheep;

/// <summary>The level map of the scheduled sheep activity.</summary>
public sealed class UISheepSelectView : UIBaseView<UISheepSelectComponents>
{
    // A prize may still be claimed once no level can be started any more.
    protected override long CurrentRun => Store.StoredRun;

    private static SheepLevelSelectProxy Store => SheepLevelSelectProxy.GetInstance();

    /// <summary>
    /// Reads the first item of the possible drop, so the drop has to list at least one.
    /// </summary>
    private static DropResultItem FinalPrize => DropSystem.GetInstance().GetPossibleDrop(Store.RuntimeData.DropID).Items[0];

    public override void Dismiss()
    {
        CloseSelf();
        MSG_GAMESTATE_TRANS_2_LEVEL.Post();
    }

    protected override void OnLoadedFunction()
    {
        TopBarModel.OnClickAddButtonCallBack = OfferMore;
        Ui.Start.Clicked.Add(Start);
        Ui.Help.Clicked.Add(() => UIManager.GetInstance().Open<UISheepHelperView>());
        Ui.Bags.Clicked.Add(() => UIManager.GetInstance().Open<UISheepPackageView>());
        Ui.FinalRole.Clicked.Add(() => UITipsHelper.DisplayTips(UITipsType.RoleTips, FinalPrize.ID));
        Ui.Claim.Clicked.Add(() =>
        {
            // A new hero makes an entrance of his own.
            if (Store.ReceiveFinalReward() is { } prize && prize.Items.TrueForAll(item => item.Type != DropContentItemType.Role))
            {
                UICommonTools.ShowRewards(prize);
            }

            // Runs even when no prize came back or none was shown, so that the claim button
            // follows the store.
            RefreshLocalizationFunction();
        });
    }

    protected override void OnOpenFunction()
    {
        MSG_SERVER_ACTIVITY_CHANGE_STATE.Listen(OpenScope, (_, _, _) => RefreshLocalizationFunction());
        RefreshLocalizationFunction();
        // The trail has been filled by the refresh above before anyone stands on it. A step
        // forward needs both a won level and a next one: if the ladder is capped as in
        // UISheepHelper.GetCurrentLevel, 10 of 10 completed gives level 10, and 10 < 10 shows no
        // step.
        var hasMovedOn = Args is UILevelPathModel { IsOpenBySuccessed: true } && Store.Data.CompletedLevel < Store.CurrentLevel;
        Ui.Trail.StandOn(Store.CurrentLevel, hasMovedOn);
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Trail.Show([.. Enumerable.Range(1, Store.RuntimeData.MaxLevel).Select(Describe)], Store.CurrentLevel);
        Ui.Clock.Active = Store.Running != null;
        Ui.Start.RestsFor(Ui.Clock.Active ? null : "角色界面跳转活动未开启飘字");
        // The end of the countdown comes back here, so that the clock and the start button are set
        // anew from Running.
        Ui.Timer.CountDown(() => Store.Running?.LeftTime ?? 0, TimeHelper.GeneralTimeFormat_3Parts, onEnd: RefreshLocalizationFunction);
        Ui.NextStamina.CountDown(
            () => SheepPhysicalAutoIncrease.SecondsToNext, left => left > 0 ? TimeHelper.GeneralTimeFormat_2Parts(left) : "");
        Ui.Final.Active = !Store.Data.HasReceivedFinalReward;
        var prize = FinalPrize;
        // Pieces show their own icon and a count; any other prize is looked up as a hero by its ID
        // and has no count.
        var isInPieces = prize.Type == DropContentItemType.RolePiece;
        Ui.FinalFace.Show(isInPieces ? RewardLook.Of(prize).Icon : TableDatas.GetLeadIconName(prize.ID) ?? "");
        Ui.FinalCount.Text = isInPieces ? RewardLook.OfCard(prize).Count : "";
        Ui.FinalCaption.Active = !Store.HasFinalReward;
        Ui.Claim.Active = Store.HasFinalReward;
    }

    private static void OfferMore(int currency) => SheepPackageSystem.GetInstance().OpenPackagePopupView(currency);

    /// <summary>
    /// Only checks for one unit of stamina and spends nothing here; a player without it gets the
    /// offer instead.
    /// </summary>
    private static void Start()
    {
        if (CoinProxy.GetInstance().CanAfford(SheepLevelSelectProxy.Stamina, 1))
        {
            SheepSystem.GetInstance().Play(Store);
        }
        else
        {
            OfferMore(SheepLevelSelectProxy.Stamina);
        }
    }

    private LevelStop Describe(int level)
    {
        // A row whose SPReward is 0 or less has no box, and one already received can't be tapped
        // either.
        var (isCompleted, box) = (level <= Store.Data.CompletedLevel, UISheepHelper.RowOf(level).SPReward);
        return new LevelStop(level, isCompleted)
        {
            OpenBox = box <= 0 || Store.IsLevelReceived(level) ? null : point => TapBox(level, box, point),
            IsBoxReady = isCompleted,
        };
    }

    /// <summary>
    /// With 4 levels completed, a tap on the box of level 5 only previews its drop, while one on
    /// level 4 opens it and redraws the trail.
    /// </summary>
    private void TapBox(int level, int box, Vector2 point)
    {
        if (level > Store.Data.CompletedLevel)
        {
            UITipsHelper.DisplayTips(UITipsType.DropBag_Posible, box, "奖励预览奖励标题文字", point);
            return;
        }

        UICommonTools.ShowRewards(Store.OpenBox(level));
        RefreshLocalizationFunction();
    }
}
