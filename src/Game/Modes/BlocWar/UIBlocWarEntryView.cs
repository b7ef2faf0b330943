/*
 * Drives the war's banner on the big map. OnOpen joins the current war and polls the server for
 * ranks, which are kept with the war's id and drawn when they arrive. OnSecond redraws only when
 * the unlock, the war or the waiting prizes differ from what was last drawn. A click goes through
 * OnClickEntryButton, which collects due prizes before OpenView requests the standings and picks
 * the screen to show.
 */
namespace Game.Modes.BlocWar;

/// <summary>The bloc war's banner on the big map: its clock, the ranks of the player and their faction, and the final prizes.</summary>
public sealed class UIBlocWarEntryView : BigMapEntry
{
    private const string NoRank = "--";

    private BlocWarMyRanK? _ranks;
    private int _rankedWar;
    /// <summary>
    /// The State last drawn; tuples compare by value, so one changed element is enough for a
    /// redraw.
    /// </summary>
    private (bool, int, bool) _shown;

    public UIBlocWarEntryView(UIBigMapBanner banner)
        : base(banner) => banner.ShowsInfoWhileLocked = true;

    protected override bool HasRedpoint => War.ShowRed();

    private static BlocWarProxy War => BlocWarProxy.GetInstance();

    private (bool IsUnlocked, int War, bool HasPrizes) State => (IsUnlocked, War.ActivityID, IsUnlocked && War.CanReceiveReward());

    /// <summary>Hands out the prizes that wait, then opens the war.</summary>
    public static void OnClickEntryButton()
    {
        if (War.CanReceiveReward())
        {
            War.ReceiveReward(OpenView);
        }
        else
        {
            OpenView();
        }
    }

    public override void OnOpen()
    {
        if (IsUnlocked)
        {
            War.JoinCurrent();
            War.CalcResultRank(GameRequest.Poll, ranks =>
            {
                (_ranks, _rankedWar) = (ranks, War.ActivityID);
                ShowRanks();
            });
        }
    }

    public override void OnRefreshLocalization()
    {
        _shown = State;
        Banner.ShowReward(State.HasPrizes);
        ShowTime();
        ShowRanks();
    }

    // The clock stands still while the map is open; what else there is to see may change.
    protected override void OnSecond()
    {
        if (_shown != State)
        {
            OnRefreshLocalization();
        }
    }

    protected override void OnEnter() => OnClickEntryButton();

    /// <summary>The first visit leads by way of the draw of the faction.</summary>
    private static void OpenView()
    {
        War.JoinCurrent();
        if (War.ActivityID < 1)
        {
            UICommonTools.ShowTips("tips文字key26");
            return;
        }

        // Read before the request, because the callback goes on only with a faction and could then
        // no longer tell a first visit.
        var isNew = War.Data.GroupID == 0;
        War.ReqBlocInfo(isAnswered =>
        {
            if (!isAnswered || War.GroupID < 1)
            {
                return;
            }

            if (isNew)
            {
                UIManager.GetInstance().Open<UIBlocWarRandomGroupView>(
                    new UIBlocWarRandomGroupModel(() => UIManager.GetInstance().Open<UIBlocWarMainView>()));
            }
            else
            {
                UIManager.GetInstance().Open<UIBlocWarMainView>();
            }
        });
    }

    /// <summary>
    /// SelfRank counts from 0, so 0 shows as "1". Without a rank, a score high enough for the board
    /// shows the last prize rank with a plus, say "100+" if that rank is 100, and a lower score the
    /// unlisted text. A closed system or missing standings give the dashes.
    /// </summary>
    private static string OwnRank(BlocWarMyRanK? ranks) => ranks is { SelfRank: >= 0 } ? $"{ranks.SelfRank + 1}"
        : !SystemManagement.IsSystemOpen(SystemIds.BlocWar) || War.blocInfo is not { } info ? NoRank
        : BlocWarProxy.CheckOpenRank(info.Score) ? $"{BlocWarTableDatas.GetMaxRank(BlocWarLadder.Personal)}+"
        : Localization.Format("排行榜未上榜");

    private void ShowTime()
    {
        if (!IsUnlocked)
        {
            Banner.Active = ActivityTimeProxy.GetInstance().GetCurrentActivity(ActivityTimeProxy.ActivityType.BlocWar) != null;
            Banner.ShowTitles(Localization.Format("阵营争锋标题"), Localization.Format(TableDatas.GetSystemUnlockTipsKey(Row.SystemID)));
            return;
        }

        // Prizes still waiting keep the banner up even after the war's close time.
        Banner.Active = War.Window is { } war && (war.IsInActTime(useCloseTime: true) || State.HasPrizes);
        // Once fighting is over, the countdown runs to the close time instead of the end; at zero
        // or below its text is left empty.
        var seconds = War.Window?.GetLastTime(useCloseTime: !War.IsRunning) ?? 0;
        Banner.ShowTitles(
            Localization.Format(War.IsRunning ? "阵营争锋标题" : "阵营争锋结算期标题"),
            seconds > 0 ? Localization.Format("阵营争锋剩余时间", TimeHelper.GeneralTimeFormat_3Parts(seconds)) : "");
    }

    private void ShowRanks()
    {
        // Final ranks take precedence over polled ones, which count only while the war they were
        // stored under is still the player's.
        var ranks = !IsUnlocked ? null : War.FinalRanks ?? (_rankedWar == War.ActivityID ? _ranks : null);
        Banner.ShowOpen("阵营争锋阵营排名", ranks is { FactionRank: >= 0 } ? $"{ranks.FactionRank + 1}" : NoRank, "icon-cur-war-score");
        Banner.ShowRank("阵营争锋个人排名", OwnRank(ranks));
        Banner.SetTrendStatus(UIBigMapBanner.TrendStatus.Hide);
    }
}
