/*
 * Draws one ladder's progress as a button that either claims or explains. Show stores the ladder,
 * asks BlocWarProxy for its progress and its lowest claimable step, fills the bar and hands the
 * prizes to ShowPrizes. Act reads the same stored ladder to pick the request, so Show must run
 * before the button can serve any ladder but the personal one.
 */
namespace Game.Modes.BlocWar;

/// <summary>The next step of a ladder of progress rewards. A tap takes what is due, or else lists the ladder.</summary>
public sealed class BlocWarProgressBar : Button
{
    private const float CardWidth = 126;
    private const float Edge = 44;

    private BlocWarLadder _ladder = BlocWarLadder.Personal;

    private static BlocWarProxy War => BlocWarProxy.GetInstance();

    private BlocWarProgressBarComponents Parts => field ??= BlocWarProgressBarComponents.Bind(this);

    private bool IsDue => _ladder == BlocWarLadder.Personal
        ? War.CanReceiveProgressReward()
        : War.CanReceiveGroupProgressReward(checkTimes: false);

    public void Show(BlocWarLadder ladder)
    {
        _ladder = ladder;
        var progress = War.Progress(ladder);
        var next = Rows<RewardProgressTable>.Find(
            ladder == BlocWarLadder.Personal ? War.GetMinReceiveProgressRewardId() : War.GetMinReceiveGroupProgressRewardId());
        // Without a next step the last one stands in: its prizes appear as claimed, the bar is
        // full and the level reads MAX.
        var step = next ?? BlocWarTableDatas.Steps(ladder).Last();
        Parts.Title.Text = $"{Localization.Format(UIBlocWarRewardListModel.TitleOf(ladder))}  Lv.{(next == null ? "MAX" : step.Level)}";
        // The bar measures only the current step, while the amount below counts from zero:
        // progress 30 between Start 20 and Require 40 gives 0.5 and "30/40".
        Parts.Bar.Value = next == null ? 1 : Math.Clamp((float)(progress - step.Start) / (step.Require - step.Start), 0, 1);
        Parts.Amount.Text = next == null ? "" : $"{progress}/{step.Require}";
        Parts.Dot.ActiveValue = IsDue;
        ShowPrizes(IsDue ? War.DueSteps(ladder) : [step], isClaimed: next == null);
    }

    protected override void Act()
    {
        if (!IsDue)
        {
            UIManager.GetInstance().Open<UIBlocWarRewardListView>(UIBlocWarRewardListModel.Progress(_ladder));
        }
        else if (_ladder == BlocWarLadder.Personal)
        {
            War.ReceiveProgressReward();
        }
        else
        {
            War.ReceiveGroupProgressReward();
        }

        Show(_ladder);
    }

    // One tap takes all steps that are due.
    private void ShowPrizes(List<RewardProgressTable> steps, bool isClaimed)
    {
        var prizes = DropSystemHelper.MergeDropResult(
            [.. steps.Select(step => DropSystem.GetInstance().GetPossibleDrop(step.DropID))]).Items;
        // Title and bar give way to the cards on their right: two prizes take 44 + 2 * 126 = 296.
        Parts.Title.Right = Parts.Bar.Right = Edge + (prizes.Count * CardWidth);
        Parts.Prizes.Show(prizes, (card, prize) =>
        {
            card.Root.Show(prize);
            (card.Root.IsClaimed, card.Root.IsChosen) = (isClaimed, IsDue);
        });
    }
}
