namespace Game.Replay;

/// <summary>The outcome of a replayed fight. A feature on the main level derives its own and hands it to the replay.</summary>
public class FightResultModel(StoryReport report) : UIModel
{
    public StoryReport Report { get; } = report;

    public bool IsSuccessed => Report.Success;

    public ArenaFromType? From { get; init; }

    /// <summary>The way out of the replay, which sets it before the result is shown.</summary>
    public Action? CloseCallback { get; set; }

    /// <summary>The lines under the two players' names, with their icon.</summary>
    public (string Icon, string Left, string Right) Standing { get; init; } =
        ("icon-power", PowerOf(report.P1), PowerOf(report.P2));

    /// <summary>What else the fight has earned.</summary>
    public (string Icon, long Amount)? Bonus { get; init; }

    public static string PowerOf(PlayerInfo side) => UIHelper.FormatAmount((OperationData)side.FightData);

    public void Watch() => MSG_GAMESTATE_GOTO_STORY.Post(new GameStoryParameter(Report, this));

    public virtual void ShowResult() => UIManager.GetInstance().Open<UIFightResultView>(this);

    /// <summary>Opens the screens that the fight was started from, once the main level is back.</summary>
    public virtual void ReopenScreens()
    {
    }
}
