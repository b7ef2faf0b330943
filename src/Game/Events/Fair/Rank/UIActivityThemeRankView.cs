/*
 * Draws the award bands of one run and marks the player's own. RefreshLocalizationFunction redraws
 * the whole screen, also on the state message and after a claim. Ranks and bands come from
 * ActivityThemeRankSystem, and the settled rank and its claim state live in the run's
 * RankAwardData, so the screen keeps no copy. ShowBand names the player's row "Mine", and the list
 * slides to that name after the opening animation.
 */
using static Game.Events.Fair.ActivityThemeRankSystem;

namespace Game.Events.Fair;

/// <summary>The player's place in a theme and the awards of all places; the one earned is collected here once play has ended.</summary>
public sealed class UIActivityThemeRankView : UIBaseView<UIActivityThemeRankComponents, UIActivityThemeRankModel>
{
    private const int Bronze = 3;

    protected override UIActivityThemeRankModel DefaultModel => new(ActivityThemeProxy.CurrentStorageHelper);

    private RTSActivityThemeItemData Run => Model.Run;

    public override UIModel? CreateSample() => ThemeSamples.BeginRun();

    // The pass leads here too, and closes with this screen, which takes the player back to the street.
    public override void Dismiss()
    {
        CloseSelf();
        UIManager.GetInstance().Close<UIActivityThemePassView>();
        UIActivityThemeMainView.Switch(ThemeTab.None);
    }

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
        Ui.Header.Show(theme, theme.Row.entranceNameKey, "活动结束奖励tips", Run.RoleData.CurrentRoleID);
        Ui.Progress.Text = GetPlayerRankProgress(Run);
        Ui.Zone.Format("赛区识别号", GameUtils.GetDivisionStr($"{theme.ID}"));
        Ui.Enter.Active = Model.EnterEventButtonCB != null;
        ShowSettlement(theme);
        // A settled rank wins over the live one, which can still change. With bands down to 1, 3
        // and 10, place 5 falls in the band of 10, and so does place 50.
        var mine = BandOf(Run, SettledRank(Run) ?? GetPlayerRankByTheme(Run).Rank);
        // Records compare by value, so the player's band is recognised although BandsOf builds a
        // new list at each call.
        Ui.Bands.Show([.. BandsOf(Run).Index()], (row, band) => ShowBand(row, band.Item, band.Index + 1, band.Item == mine));
    }

    private void ShowSettlement(ScheduledTheme theme)
    {
        Ui.Clock.Active = !IsAlreadySettlement(Run);
        if (!Ui.Clock.Active)
        {
            Ui.Settlement.Key = "周期活动结算时间2";
            return;
        }

        Ui.Settlement.CountDown(
            () => theme.SecondsUntil(ActivityState.CD),
            seconds => $"<color=#ffb400>{TimeHelper.GeneralTimeFormat_3Parts(seconds)}</color>",
            "周期活动结算时见1",
            onEnd: () => ActivityThemeSystem.GetInstance().CheckActivityThemeState());
    }

    private void ShowBand(UIActivityThemeRankComponents.Band row, ActivityThemeRankAwardTableData band, int serialNumber, bool isMine)
    {
        row.Root.Name = isMine ? "Mine" : $"Top{band.rank}";
        // Bands from the third on share a badge: the fifth gives Min(5, 3) = 3.
        row.Badge.Show(Math.Min(serialNumber, Bronze), $"{band.rank}");
        row.Title.Format("周期活动排名描述1", band.rank);
        row.Ring.Active = row.Level.Active = isMine;
        row.Level.Text = GetPlayerLevelProgress(Run);
        // At headline level 11 the player has passed 10, so a nearest rival with 12 gives 2. A
        // leading player gets zero or less, and the note stays blank.
        var levelsBehind = isMine ? GetPlayerRankByTheme(Run).LevelsBehind : 0;
        UIHelper.SetText(
            row.Note, levelsBehind > 0 ? Localization.Format("排行榜进度提示1", $"<color=#42D731>{levelsBehind}</color>") : "");
        row.Goods.Show(DropSystem.GetInstance().GetPossibleDrop(band.dropID).Items, (card, item) =>
        {
            card.Root.Show(item);
            card.Root.IsClaimed = isMine && IsReceived(Run);
            card.Root.IsChosen = isMine && HasRedpoint_All(Run);
            // While the award waits, a click on the card claims it, so tips are off until then.
            card.Root.OpensTips = !card.Root.IsChosen;
            card.Root.Clicked.Set(() => Collect(isMine));
        });
    }

    private void Collect(bool isMine)
    {
        // CollectAward marks the award as received before handing it out, so a second click gets
        // false and grants nothing.
        if (isMine && CollectAward(Run))
        {
            OpenScope.After(0, RefreshLocalizationFunction);
        }
    }
}
