/*
 * Shows the ladder with its podium and leads to the other arena screens. An opening hides the
 * ladder's parts, loads the team and asks for the ladder; OnGetRankData stores the player's own
 * entry in Arena.me, which other arena screens read as well, then draws ladder and zone.
 * MSG_ARENA_REQUEST_RANK_DATA, posted when a team is saved, repeats the request. Jump goes through
 * Enter, which opens nothing while the arena is closed.
 */
namespace Game.Modes.Arena;

/// <summary>The arena's main screen: the ladder of the player's zone, its podium, and the way to everything else.</summary>
public sealed class UIArenaRankView : UIBaseView<UIArenaRankComponents>
{
    private static ArenaProxy Arena => ArenaProxy.GetInstance();

    private static UIManager Views => UIManager.GetInstance();

    protected override long CurrentRun => ArenaProxy.Season();

    [Jump(SystemIds.Arena)]
    internal static void Jump(object? args) => Enter(() => UIManagerExtension.GoTo<UIArenaRankView>());

    /// <summary>Opens the arena in the way given, or says that it pauses.</summary>
    internal static void Enter(Action open)
    {
        if (ArenaProxy.PvpArenaIsClose().IsClosed)
        {
            UICommonTools.ShowTips("tips文字key26");
            return;
        }

        // Reached only when the arena is open, so a caller may open several screens in its action
        // and get either all or none of them.
        open();
    }

    public override UIModel? CreateSample()
    {
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.Arena);
        return null;
    }

    protected override void OnLoadedFunction()
    {
        Ui.Challenge.Clicked.Add(() => Views.Open<UIArenaChallengeView>());
        Ui.Records.Clicked.Add(() => Views.Open<UIArenaMessageView>());
        Ui.Team.Clicked.Add(() => Views.Open<UIArenaChooseRoleView>());
        Ui.Pass.Clicked.Add(() => Views.Open<UIArenaPassView>());
        Ui.Lottery.Clicked.Add(() => Views.Open<UIArenaLotteryView>());
        Ui.Daily.Clicked.Add(() => Views.Open<UIArenaRankDescView>(new UIArenaRankDescModel(isWeekly: false)));
        Ui.Weekly.Clicked.Add(() => Views.Open<UIArenaRankDescView>(new UIArenaRankDescModel(isWeekly: true)));
        Ui.Rules.Clicked.Add(() => UIManorInfoView.Show("竞技场说明标题", "竞技场说明文本"));
        Ui.ChallengeDot.Watch(() => ArenaProxy.ShowChallengeRedPoint());
        Ui.RecordsDot.Watch(() => Arena.entryRedpoint.FightRecord);
        Ui.TeamDot.Watch(Arena.HasSelectableRole);
        Ui.PassDot.Watch(() => ArenaPassSystem.GetInstance().OnCanReward());
        Ui.LotteryDot.Watch(() => ArenaLottery.CanDraw(1));
    }

    protected override void OnOpenFunction()
    {
        // Hidden so that nothing old stands here during the request; ShowLadder and ShowZone turn
        // them on again.
        Ui.Ladder.Active = Ui.Podium.Active = Ui.Standing.Active = false;
        Ui.Title.Key = "大地图入口名称1";
        Ui.Pass.Active = ArenaPassSystem.IsOffered;
        // The team has to be loaded before RequestRankData, which sends the power of
        // Arena.UIRoleIDs.
        Arena.LoadFromRts();
        MSG_ARENA_REQUEST_RANK_DATA.Listen(OpenScope, RequestRankData);
        Player.GetInstance().StorePropertyData();
        RequestRankData();
        Arena.RequestReddot();
        RTSManager.GetInstance().SaveToServer();
        BIEventHelper.SendArenaEvent(arena_main: "1");
    }

    private void EnableNetworkButtons(bool enabled) => Ui.Daily.Active = Ui.Challenge.Active = enabled;

    private void RequestRankData()
    {
        EnableNetworkButtons(false);
        var power = RoleProxy.GetInstance().GetAllPvpPower(Arena.UIRoleIDs);
        ArenaFights.Look.Post<PvpRankResp>(
            "pvprank", OnGetRankData, () => EnableNetworkButtons(true), ("power", new { power.number, power = power.exponent }));
    }

    private void OnGetRankData(PvpRankResp reply)
    {
        // The buttons come back before the reply is judged, so one without a ladder does not leave
        // them hidden.
        EnableNetworkButtons(true);
        if (reply.Result == PvpRankResp.Dropped || reply.SelfData is not { } self)
        {
            return;
        }

        // Stored even if the screen has been closed meanwhile, since other views compare with it;
        // only the drawing needs the screen open.
        var me = Arena.me = new UIArenaPlayerModel(self);
        if (IsOpen)
        {
            ShowLadder(reply.RankData.ConvertAll(place => new UIArenaPlayerModel(place)), me);
            ShowZone(me);
        }
    }

    private void ShowLadder(List<UIArenaPlayerModel> ladder, UIArenaPlayerModel me)
    {
        Ui.Ladder.Active = Ui.Podium.Active = true;
        Ui.PlayerList.SetModels(ladder, ArenaFromType.Rank, showMoreButton: true);
        Ui.Own.SetModel(me, ArenaFromType.Rank);
        // The second entry stands on the left, the first in the middle, the third on the right.
        // Indexes beyond the ladder are dropped, so two players give 1 and 0.
        int[] leftToRight = [1, 0, 2];
        Ui.Steps.Show([.. leftToRight.Where(index => index < ladder.Count).Select(index => ladder[index])], (step, champion) =>
        {
            const float stepHeight = 34;
            var look = PlayerLook.Of(champion.id, champion);
            // The better the rank, the taller the block: rank 1 gives 160 - 34 = 126, rank 2 gives
            // 92 and rank 3 gives 58.
            step.Block.Height = 160 - (champion.rank * stepHeight);
            step.Number.Text = $"{champion.rank}";
            step.Head.Show(look);
            step.Head.ShowsPlayer(RankType.Arena, champion.id);
            // The heads appear in order of rank, the first after 0.1 and the third after 0.3.
            step.Head.PopIn(from: 0.3f, delay: 0.1f * champion.rank);
            step.PlayerName.Show(look);
        });
    }

    private void ShowZone(UIArenaPlayerModel me)
    {
        // For an unknown zone the title set on opening stays, and the stored zone is left as it
        // is.
        if (Rows<PvpZone>.Find(me.ZoneId) is not { } zone)
        {
            return;
        }

        Ui.Standing.Active = true;
        Ui.Title.Text = Localization.Format("竞技场标题文字") + Localization.Format(zone.ZoneName);
        Ui.ZoneIcon.Show(zone.ZoneIcon);
        Ui.Notice.Text = zone.Notice(me.rank);
        // The award opens only when the zone ID is above the stored one: from 2 to 3 it does, from
        // 3 to 3 or 3 to 2 it does not.
        if (Arena.Data.LastZoneId < me.ZoneId)
        {
            Views.Open<UIUniversalAwardView>(new UIUniversalAwardModel(me.ZoneId, null, CurrencyObtainPass.PVP));
        }

        // Written after the comparison, which would otherwise find no rise. A fall is stored too,
        // so climbing back opens the award again.
        Arena.Data.LastZoneId = me.ZoneId;
    }
}
