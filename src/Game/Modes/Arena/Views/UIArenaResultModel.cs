namespace Game.Modes.Arena;

/// <summary>The outcome of a challenge or a revenge, with both new scores.</summary>
public sealed class UIArenaResultModel : FightResultModel
{
    public UIArenaResultModel(StoryReport report, ArenaFromType from, int passPoints)
        : base(report)
    {
        From = from;
        Standing = ("icon-cur-score-arena", Score(report.Score1, report.ScoreChange1), Score(report.Score2, report.ScoreChange2));
        Bonus = passPoints > 0 ? ("icon-cur-arena-pass", passPoints) : null;
    }

    public override void ReopenScreens()
    {
        UIManager.GetInstance().Open<UIArenaRankView>();
        UIManager.GetInstance().Open(From == ArenaFromType.Challenge ? nameof(UIArenaChallengeView) : nameof(UIArenaMessageView));
    }

    private static string Score(int before, int change) => $"{before + change} ({Change(change)})";
}
