namespace Game.Events.Fair;

/// <summary>The theme's pass, with a sheet for each stage.</summary>
public sealed class UIActivityThemePassView : TrackPassView
{
    private const int PaidTrack = 1;

    protected override PassLadder Ladder => ActivityThemePassSystem.LadderOf(Stages[Sheet].Id);

    protected override string ProgressText => ActivityThemeRankSystem.GetPlayerRankProgress(ActivityThemeProxy.Run);

    protected override IReadOnlyList<PassSheet> Sheets =>
        [.. Stages.Select(stage => new PassSheet(stage.StageName, ActivityThemePassSystem.LadderOf(stage.Id).HasClaimable))];

    /// <summary>The first stage with a reward to claim, or else the last one reached.</summary>
    protected override int FirstSheet
    {
        get
        {
            var ladders = Stages.Select(stage => ActivityThemePassSystem.LadderOf(stage.Id)).ToList();
            var waiting = ladders.FindIndex(ladder => ladder.HasClaimable);
            return waiting >= 0 ? waiting : Math.Max(0, ladders.Count(ladder => ladder.IsReached(ladder.Steps[0])) - 1);
        }
    }

    private static ActivityThemeBattlePass Pass => ActivityThemePassSystem.Pass;

    private static IReadOnlyList<ActivityThemeStage> Stages => Rows<ActivityThemeStage>.All;

    public override UIModel? CreateSample() => ThemeSamples.BeginRun();

    protected override void OnLoadedFunction()
    {
        base.OnLoadedFunction();
        Ui.Offer.Clicked.Add(ActivityThemePassSystem.OnGetVip);
        Ui.Board.Rewards = Ui.Rewards;
        Ui.Board.PreviewsRole = (roleID, isObtained) => UIManager.GetInstance().Open<UIPassBuyPanel>(new UIPassBuyModel(
            roleID, Pass.FullScreenUIRes, isObtained, Pass.AppleShopId,
            ActivityThemePassSystem.IsVip ? null : ActivityThemePassSystem.OnGetVip));
    }

    protected override void OnOpenFunction()
    {
        base.OnOpenFunction();
        MSG_ACTIVITY_THEME_PASS_GET_VIP.Listen(OpenScope, () => ShowUnlock(PaidTrack));
    }

    protected override void ShowHeader(EventHeader header) => header.Show(
        Pass.NameKey, "fair_pass_words", ActivityThemeProxy.Run.SpecialRoleID,
        () => Math.Max(0, ActivityThemeSystem.Current.SecondsLeft));

    protected override bool ShowOffer(PassOffer offer)
    {
        offer.Show("周期活动通行证按钮1", "购买通行证价值文字", Pass.AppleShopId);
        return !ActivityThemePassSystem.IsVip;
    }

    protected override void OnCloseFunction()
    {
        if (!ActivityHolySystem.SystemOpen)
        {
            MSG_ACTIVITY_THEME_MAIN_VIEW_SWITCH_TOGGLE.Post((int)ThemeTab.PassOrSpirits, false, null);
        }
    }
}
