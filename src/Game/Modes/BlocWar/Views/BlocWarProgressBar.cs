namespace Game.Modes.BlocWar;

/// <summary>The next step of a ladder of progress rewards. A tap takes what is due, or else lists the ladder.</summary>
public sealed class BlocWarProgressBar : Button
{
    private BlocWarLadder _ladder = BlocWarLadder.Personal;

    private BlocWarProgressBarComponents Parts => field ??= BlocWarProgressBarComponents.Bind(this);

    public void Show(BlocWarLadder ladder)
    {
        _ladder = ladder;
        var (next, progress) = (BlocWarRewards.NextStep(ladder), BlocWarRewards.Progress(ladder));
        var step = next ?? RewardProgressTable.Of(ladder).Last();
        Parts.Title.Text = $"{Localization.Format(UIBlocWarRewardListModel.TitleOf(ladder))}  LV.{(next == null ? "MAX" : step.Level)}";
        Parts.Bar.Value = Math.Clamp((float)(progress - step.Start) / (step.Require - step.Start), 0, 1);
        Parts.Amount.Text = next == null ? "" : $"{progress}/{step.Require}";
        Parts.Prize.Show(DropSystem.GetInstance().GetPossibleDrop(step.DropID).Items[0]);
        Parts.Prize.IsClaimed = next == null;
        Parts.Prize.IsChosen = Parts.Dot.ActiveValue = BlocWarRewards.CanReceive(ladder);
    }

    protected override void Act()
    {
        if (!BlocWarRewards.CanReceive(_ladder))
        {
            UIManager.GetInstance().Open<UIBlocWarRewardListView>(UIBlocWarRewardListModel.Progress(_ladder));
            return;
        }

        UICommonTools.ShowRewards(BlocWarRewards.ReceiveProgressReward(_ladder));
        Show(_ladder);
    }
}
