namespace Game.Modes.DestroyBuilding;

/// <summary>What a run has done to the skyline, held against the day's best, and the rank that the player now has.</summary>
public sealed class UIDestroyBuildingResultView : UIBaseView<UIDestroyBuildingResultComponents, UIDestroyBuildingResultModel>
{
    public override UIModel CreateSample() => new UIDestroyBuildingResultModel(Longest.Amount, OperationData.One, null)
    {
        Contents = SampleRewards.Create(),
    };

    protected override void OnLoadedFunction() => Ui.Confirm.Clicked.Add(CloseSelf);

    protected override void OnOpenFunction()
    {
        Ui.Figures.Alpha = Ui.Standing.Alpha = 0;
        MSG_DESTROY_BUILDING_REFRESH_UI.Listen(OpenScope, RefreshInfo);
        DestroyBuildingSystem.GetInstance().RequestRankData();
        Ui.Tower.Show(SkyLineInfo.Today.Picture);
        Ui.Damage.Text = Model.Damage.ToString(2);
        Ui.Record.Active = Ui.Rise.Active = Model.Damage > Model.FormerBest;
        Ui.Short.Active = Ui.Fall.Active = Model.Damage < Model.FormerBest;
        Ui.Rewards.Active = Model.Contents != null;
        Ui.Rewards.Show(RewardLook.Unpack(Model.Contents?.Items ?? []));
    }

    protected override void RefreshLocalizationFunction() => Ui.Short.Format("skyline_short", Model.FormerBest.ToString(2));

    protected override void OnCloseFunction()
    {
        Model.OnCloseCB?.Invoke();
        RocketInstanceAwardCalculate.GetInstance().Reset();
    }

    // The run is told together with the rank that it has led to.
    private void RefreshInfo()
    {
        Ui.Rank.Text = DestroyBuildingSystem.GetInstance().RankText;
        Ui.Figures.Alpha = Ui.Standing.Alpha = 1;
        Ui.Damage.PopIn(from: 0.3f);
        Ui.Standing.Bump();
    }
}
