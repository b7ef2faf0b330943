namespace Game.Modes.Arena;

/// <summary>The outcome of a challenge or a revenge, with both new scores.</summary>
public sealed class UIArenaResultModel : FightResultModel
{
    public UIArenaResultModel(StoryReport report, ArenaFromType from, int passPoints)
        : base(report)
    {
        From = from;
        Standing = (
            "icon-cur-score-arena",
            Score(report.Score1, report.ScoreChange1, report.ScoreChange1 >= 0),
            Score(report.Score2, report.ScoreChange2, report.ScoreChange2 > 0));
        Bonus = passPoints > 0 ? ("icon-cur-arena-pass", passPoints) : null;
    }

    public override void ShowResult() => UIManager.GetInstance().Open<UIArenaResultView>(this);

    public override void ReopenScreens() => UIArenaRankView.Enter(() =>
    {
        UIManager.GetInstance().Open<UIArenaRankView>();
        UIManager.GetInstance().Open(From == ArenaFromType.Challenge ? nameof(UIArenaChallengeView) : nameof(UIArenaMessageView));
    });

    // Of no change, the player's own counts as a gain and the opponent's as a loss.
    private static string Score(int before, int change, bool isGain) =>
        $"{before + change}<color={(isGain ? "#23FF0C" : "#FF3B3B")}>({(isGain ? "+" : "-")}{Math.Abs(change)})</color>";
}
