/// <summary>A theme's own chain of levels, which goes on by itself like the main line.</summary>
public sealed class EpisodeSettlementActivityTheme(IThemeLevels theme) : EpisodeSettlementCommon
{
    protected override void OnEpisodeSuccesss()
    {
        base.OnEpisodeSuccesss();
        theme.ReportPassedLevel();
    }

    protected override void OnEpisodeFail()
    {
        base.OnEpisodeFail();
        if (!theme.IsShowingOwnScreen)
        {
            ShowDefeatWindow();
        }
    }
}
