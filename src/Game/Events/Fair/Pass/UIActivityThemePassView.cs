/*
 * Shows the current run's pass through TrackPassView, feeding it the ladder, texts and sheets by
 * overrides. Buying goes through ActivityThemePassSystem, whose message then makes the open screen
 * show the unlocking of the paid track. The second sheet is only a door: choosing it opens
 * UIActivityThemeRankView, and dismissing that closes this screen too.
 */
namespace Game.Events.Fair;

/// <summary>The theme's pass: one ladder through its stages, and the way to the ranking.</summary>
public sealed class UIActivityThemePassView : TrackPassView
{
    /// <summary>
    /// Must match the place of the paid track in the list that ActivityThemePassSystem passes to
    /// PassLadder.
    /// </summary>
    private const int PaidTrack = 1;
    private const int RankSheet = 1;

    protected override PassLadder Ladder => ActivityThemePassSystem.GetLadder();

    protected override string ProgressText => ActivityThemeRankSystem.GetPlayerRankProgress(Run);

    protected override IReadOnlyList<PassSheet> Sheets =>
    [
        new("周期排行榜页签1", ActivityThemePassSystem.GetPassRedpoint()),
        new("周期排行榜页签2", ActivityThemeRankSystem.HasRedpoint_All(Run)),
    ];

    protected override int FirstSheet => 0;

    private static RTSActivityThemeItemData Run => ActivityThemeProxy.CurrentStorageHelper;

    private static ActivityThemeBattlePass Pass => ActivityThemePassSystem.Pass;

    public override UIModel? CreateSample() => ThemeSamples.BeginRun();

    // Back to the street, also from the spirits, which lead here too.
    public override void Dismiss()
    {
        CloseSelf();
        UIActivityThemeMainView.Switch(ThemeTab.None);
    }

    protected override void OnLoadedFunction()
    {
        base.OnLoadedFunction();
        Ui.Offer.Clicked.Add(ActivityThemePassSystem.OnGetVip);
        Ui.Sheets.Changed.Add(OnSheetChanged);
        Ui.Board.Rewards = Ui.Rewards;
        Ui.Board.Aim = ActivityThemePassSystem.FindClaimableStep;
        // The purchase callback is null once the run owns the paid track, leaving the preview
        // nothing to buy with.
        Ui.Board.PreviewsRole = (roleID, isObtained) => UIManager.GetInstance().Open<UIPassBuyPanel>(new UIPassBuyModel(
            roleID, Pass.FullScreenUIRes, isObtained, Pass.AppleShopId,
            ActivityThemePassSystem.IsVip ? null : ActivityThemePassSystem.OnGetVip));
    }

    protected override void OnOpenFunction()
    {
        base.OnOpenFunction();
        MSG_ACTIVITY_THEME_PASS_GET_VIP.Listen(OpenScope, () => ShowUnlock(PaidTrack));
        // A ranking award can begin to wait while the screen is open, so the sheets are refreshed
        // by the clock.
        OpenScope.EverySecond(RefreshSheets);
    }

    protected override void ShowHeader(EventHeader header) =>
        header.Show(ActivityThemeSystem.Current, Pass.NameKey, "fair_pass_words", Run.SpecialRoleID, overKey: "fair_pass_over");

    protected override bool ShowOffer(PassOffer offer)
    {
        offer.Show("周期活动通行证按钮1", "购买通行证价值文字", Pass.AppleShopId);
        return !ActivityThemePassSystem.IsVip;
    }

    // The ranking is a screen of its own, and the pass stays behind it.
    private void OnSheetChanged(int sheet)
    {
        if (sheet == RankSheet)
        {
            // The selection goes back to the pass, which stays open behind the ranking. Should
            // this raise Changed again, sheet 0 fails the check above and opens nothing.
            Ui.Sheets.Select(FirstSheet);
            UIManager.GetInstance().Open<UIActivityThemeRankView>();
        }
    }
}
