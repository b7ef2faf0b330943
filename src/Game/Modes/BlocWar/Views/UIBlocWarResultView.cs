namespace Game.Modes.BlocWar;

/// <summary>The score of a fight, what it has paid, and how far it has moved the player's ladder.</summary>
public sealed class UIBlocWarResultView : UIBaseView<UIBlocWarResultComponents, UIBlocWarResultModel>
{
    public override UIModel CreateSample() =>
        new UIBlocWarResultModel(OperationData.Create(3, 11), 46, [RoleProxy.GetInstance().CurrentRoleID], isRecord: true, null);

    protected override void OnLoadedFunction() => Ui.Confirm.Clicked.Add(CloseSelf);

    protected override void OnOpenFunction()
    {
        Ui.Score.CountUp(0, Model.Score, score => $"+{score:0}");
        Ui.Record.Active = Model.IsRecord;
        Ui.Awards.Show(Model.Contents.Items);
        Ui.Awards.Cascade();
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Damage.Format("union_boss_damage", UIHelper.FormatAmount(Model.Damage));
        Ui.StarAdd.Format("阵营争锋星座加成系数", $"{BlocWarBattle.ConstellationBonus(Model.Team) * 100:F2}%");
        Ui.Progress.Show(BlocWarLadder.Personal);
    }

    protected override void OnCloseFunction() => Model.OnCloseCB?.Invoke();
}
