using static Game.Events.Fair.ActivityThemeRankSystem;

namespace Game.Events.Fair;

/// <summary>The player's place in a theme and the awards of all places; the one earned is collected here once play has ended.</summary>
public sealed class UIActivityThemeRankView : UIBaseView<UIActivityThemeRankComponents, UIActivityThemeRankModel>
{
    protected override UIActivityThemeRankModel DefaultModel => new(ActivityThemeProxy.Run);

    private RTSActivityThemeItemData Run => Model.Run;

    public override UIModel? CreateSample() => ThemeSamples.BeginRun();

    protected override void OnLoadedFunction() => Ui.Enter.Clicked.Add(() => Model.EnterEventButtonCB?.Invoke());

    protected override void OnOpenFunction() => MSG_ACTIVITY_THEME_STATE_REFRESH.Listen(OpenScope, RefreshLocalizationFunction);

    protected override void OnOpenAnimationDoneFunction()
    {
        if (Ui.List.Find("Mine") is Widget mine)
        {
            Ui.Scroll.StartSlide(mine);
        }
    }

    protected override void RefreshLocalizationFunction()
    {
        var theme = new ScheduledTheme(Run.ThemeID);
        var words = SettledRank(Run) != null ? "周期活动结算时间2" : "活动结束奖励tips";
        Ui.Header.Show(theme.Row.entranceNameKey, words, Run.RoleData.CurrentRoleID, () => Math.Max(0, theme.SecondsLeft));
        Ui.Progress.Text = GetPlayerRankProgress(Run);
        Ui.Zone.Format("赛区识别号", GameUtils.GetDivisionStr($"{theme.ID}"));
        Ui.Enter.Active = Model.EnterEventButtonCB != null && theme.State == ActivityState.PLAY;
        var mine = BandOf(Run, ShownRank(Run));
        Ui.Bands.Show(BandsOf(Run), (row, band) => ShowBand(row, band, band == mine));
    }

    private void ShowBand(UIActivityThemeRankComponents.Band row, ActivityThemeRankAwardTableData band, bool isMine)
    {
        var levelsBehind = SettledRank(Run) == null ? GetPlayerRankByTheme(Run).LevelsBehind : 0;
        row.Root.Name = isMine ? "Mine" : $"Top{band.rank}";
        row.Badge.Show(band.rank);
        row.Title.Format("周期活动排名描述1", band.rank);
        row.Ring.Active = row.Note.Active = isMine;
        row.Note.Text = levelsBehind > 0 ? Localization.Format("排行榜进度提示1", levelsBehind) : Localization.Format("排行榜进度提示2");
        row.Goods.Show(DropSystem.GetInstance().GetPossibleDrop(band.dropID).Items, (card, item) =>
        {
            card.Root.Show(item);
            card.Root.IsClaimed = isMine && IsReceived(Run);
            card.Root.IsChosen = isMine && HasRedpoint(Run);
            card.Root.OpensTips = !card.Root.IsChosen;
            card.Root.Clicked.Set(() => Collect(isMine));
        });
    }

    private void Collect(bool isMine)
    {
        if (isMine && CollectAward(Run))
        {
            OpenScope.After(0, RefreshLocalizationFunction);
        }
    }
}
