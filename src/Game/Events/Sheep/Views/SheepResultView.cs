namespace Game.Events.Sheep;

/// <summary>The end of a level of the tile-matching game; it leads back to the level map.</summary>
public abstract class SheepResultView(bool isWon) : UIBaseView<SheepResultComponents, UISheepResultModel>
{
    protected virtual ISheepEntrance Entrance => SheepEvent.Current;

    /// <summary>What has been won is shown, whenever that was.</summary>
    protected override long CurrentRun => EventRun.Always;

    public override UIModel CreateSample() => new UISheepResultModel(1, isWon, SampleRewards.Create(isWon ? 3 : 0));

    public override void Dismiss()
    {
        CloseSelf();
        Entrance.ShowMap(isWon);
    }

    protected override void OnLoadedFunction() => Ui.Continue.Clicked.Add(Dismiss);

    protected override void OnOpenFunction()
    {
        Ui.Party.Active = isWon;
        Ui.Sheep.LocalRotation = isWon ? 0 : 180;
        Ui.Prizes.Active = Model.Reward.Items.Count > 0;
        Ui.Prizes.Show(Model.Reward.Items);
        SoundManager.GetInstance().PlayOneshotSound(isWon ? "battle_win" : "battle_lose");
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Verdict.Format(isWon ? "Dravelo胜利当前关卡" : "Dravelo复活标题", Model.Level);
        Ui.Words.Key = isWon ? "Dravelo胜利说明" : "sheep_lost_desc";
    }
}
