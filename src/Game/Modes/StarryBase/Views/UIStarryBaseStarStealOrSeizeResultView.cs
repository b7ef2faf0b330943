namespace Game.Modes.StarryBase;

/// <summary>What a theft or a seize has brought.</summary>
public sealed class UIStarryBaseStarStealOrSeizeResultView
    : UIBaseView<UIStarryBaseStarStealOrSeizeResultComponents, UIStarryBaseStarStealOrSeizeSuccessModel>
{
    public override UIModel CreateSample() =>
        new UIStarryBaseStarStealOrSeizeSuccessModel(false, true, 86, null) { origionStarIncome = 240 };

    protected override void OnLoadedFunction()
    {
        Ui.Confirm.Clicked.Add(CloseSelf);
        Ui.Replay.Clicked.Add(() =>
        {
            CloseSelf();
            StarryBaseSpoils.Rewatch(Model.storyReport!, Model.income);
        });
    }

    protected override void OnOpenFunction()
    {
        Ui.Loot.Active = Ui.Rays.Active = Model.IsWon;
        Ui.Bruise.Active = !Model.IsWon;
        Ui.Replay.Active = Model.storyReport != null;
        Ui.Income.CountUp(0, Model.income, amount => $"+{amount:0}");
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Panel.Title.Key = !Model.IsWon ? "starry_beaten" : Model.IsTheft ? "据点偷窃key02" : "据点弹窗key04";
        Ui.Story.Text = Localization.Format(!Model.IsWon ? "starry_beaten_story" : Model.IsTheft ? "starry_stolen_story" : "据点弹窗key05")
            + (Model.origionStarIncome > 0
                ? "<br>" + Localization.Format("据点弹窗key24", StarryBasePlayerInfoModelHelper.Coin, Model.origionStarIncome) : "");
    }
}
