using Game.Events.PurchaseEvents;

namespace Game.Events.Sheep;

/// <summary>The level map of the scheduled sheep activity.</summary>
public sealed class UISheepSelectView : UIBaseView<UISheepSelectComponents>
{
    private static SheepLevelSelectProxy Store => SheepLevelSelectProxy.GetInstance();

    public override void Dismiss()
    {
        CloseSelf();
        MSG_GAMESTATE_TRANS_2_LEVEL.Post();
    }

    protected override void OnLoadedFunction()
    {
        TopBarModel.OnClickAddButtonCallBack = _ => OfferStamina();
        Ui.Start.Clicked.Add(Start);
        Ui.Help.Clicked.Add(() => UIManager.GetInstance().Open<UISheepHelperView>());
        Ui.Bags.Clicked.Add(() => UIManager.GetInstance().Open<UISheepPackageView>());
        Ui.Claim.Clicked.Add(() => Hand(Store.ReceiveFinalReward()));
    }

    protected override void OnOpenFunction()
    {
        RefreshLocalizationFunction();
        Ui.Trail.StandOn(Store.CurrentLevel, Args is UILevelPathModel { IsOpenBySuccessed: true });
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Trail.Show([.. Enumerable.Range(1, Store.MaxLevel).Select(Describe)], Store.CurrentLevel);
        Ui.Clock.Active = Ui.Start.Interactable = Store.Running != null;
        Ui.Timer.CountDown(
            () => Store.Running?.LeftTime ?? 0, TimeHelper.GeneralTimeFormat_3Parts, "周期活动结束", onEnd: RefreshLocalizationFunction);
        Ui.NextStamina.CountDown(
            () => SheepPhysicalAutoIncrease.SecondsToNext, left => left > 0 ? TimeHelper.GeneralTimeFormat_2Parts(left) : "");
        Ui.Final.Active = !Store.Data.HasReceivedFinalReward;
        Ui.FinalGoods.ShowDrop(Store.FinalDropID);
        Ui.Claim.Active = Store.HasFinalReward;
    }

    private static void OfferStamina() =>
        UIManager.GetInstance().Open<UISheepAddPropsView>(new UISheepAddPropsModel(SheepLevelSelectProxy.Stamina));

    private static void Start()
    {
        if (CoinProxy.GetInstance().CanAfford(SheepLevelSelectProxy.Stamina, 1))
        {
            SheepSystem.GetInstance().Play(Store);
        }
        else
        {
            OfferStamina();
        }
    }

    private LevelStop Describe(int level) => new(level, level <= Store.Data.CompletedLevel)
    {
        DropID = Store.HasBox(level) ? Store.RowOf(level).SPReward : 0,
        Collect = Store.HasBox(level) && level <= Store.Data.CompletedLevel ? () => Hand(Store.OpenBox(level)) : null,
    };

    private void Hand(DropResult reward)
    {
        UICommonTools.ShowRewards(reward);
        RefreshLocalizationFunction();
    }
}
