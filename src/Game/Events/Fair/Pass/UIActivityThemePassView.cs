namespace Game.Events.Fair;

/// <summary>The theme's pass, with a sheet for each stage.</summary>
public sealed class UIActivityThemePassView : TrackPassView
{
    protected override PassLadder Ladder => ActivityThemePassSystem.LadderOf(Stages[Sheet].Id);

    protected override string ProgressText => ActivityThemeRankSystem.GetPlayerRankProgress(ActivityThemeProxy.Run);

    protected override IReadOnlyList<(string TitleKey, bool IsOpen, bool HasRedpoint)> Sheets =>
        [.. Stages.Select(stage => (stage.StageName, true, ActivityThemePassSystem.LadderOf(stage.Id).HasClaimable))];

    protected override int RestingSheet =>
        Math.Max(0, Stages.Select(stage => ActivityThemePassSystem.LadderOf(stage.Id)).Count(stage => stage.IsReached(stage.Steps[0])) - 1);

    private static IReadOnlyList<ActivityThemeStage> Stages => Rows<ActivityThemeStage>.All;

    public override UIModel? CreateSample() => ThemeSamples.BeginRun();

    protected override void ShowHeader(EventHeader header) => header.Show(
        ActivityThemePassSystem.Pass.NameKey, "fair_pass_words", ActivityThemeProxy.Run.SpecialRoleID,
        () => Math.Max(0, ActivityThemeSystem.Current.SecondsLeft));

    protected override void OnCloseFunction()
    {
        if (!ActivityHolySystem.SystemOpen)
        {
            MSG_ACTIVITY_THEME_MAIN_VIEW_SWITCH_TOGGLE.Post((int)ThemeTab.PassOrSpirits, false, null);
        }
    }
}
