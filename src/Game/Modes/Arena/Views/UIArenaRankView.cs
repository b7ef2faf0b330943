namespace Game.Modes.Arena;

/// <summary>The arena's main screen: the ladder of the player's zone, its podium, and the way to everything else.</summary>
public sealed class UIArenaRankView : UIBaseView<UIArenaRankComponents>
{
    private static ArenaProxy Arena => ArenaProxy.GetInstance();

    private static UIManager Views => UIManager.GetInstance();

    public override UIModel? CreateSample()
    {
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.Arena);
        return null;
    }

    protected override void OnLoadedFunction()
    {
        Ui.Challenge.Clicked.Add(() => Views.Open<UIArenaChallengeView>());
        Ui.Records.Clicked.Add(() => Views.Open<UIArenaMessageView>());
        Ui.Team.Clicked.Add(() => Arena.ChooseRoles());
        Ui.Pass.Clicked.Add(() => Views.Open<UIArenaPassView>());
        Ui.Lottery.Clicked.Add(() => Views.Open<UIArenaLotteryView>());
        Ui.Daily.Clicked.Add(() => Views.Open<UIArenaRankDescView>(new UIArenaRankDescModel(isWeekly: false)));
        Ui.Weekly.Clicked.Add(() => Views.Open<UIArenaRankDescView>(new UIArenaRankDescModel(isWeekly: true)));
        Ui.Rules.Clicked.Add(() => UIManorInfoView.Show("竞技场说明标题", "竞技场说明文本"));
        Ui.ChallengeDot.Watch(() => ArenaProxy.HasTicket);
        Ui.RecordsDot.Watch(() => Arena.entryRedpoint.FightRecord);
        Ui.TeamDot.Watch(() => Arena.Lineup.HasSelectableRole);
        Ui.PassDot.Watch(() => ArenaPassSystem.GetInstance().OnCanReward());
        Ui.LotteryDot.Watch(() => ArenaLottery.CanDraw(1));
    }

    protected override void OnOpenFunction()
    {
        Ui.Ladder.Active = Ui.Podium.Active = Ui.Standing.Active = false;
        Ui.Title.Key = "big_map_arena";
        Ui.Pass.Active = ArenaPassSystem.IsOffered;
        MSG_ARENA_REQUEST_RANK_DATA.Listen(OpenScope, RequestRankData);
        Player.GetInstance().StorePropertyData();
        RequestRankData();
        Arena.RequestReddot();
        RTSManager.GetInstance().SaveToServer();
        BIEventHelper.SendArenaEvent(arena_main: "1");
    }

    private void RequestRankData()
    {
        Ui.Challenge.Interactable = false;
        var power = Arena.Lineup.Power;
        ArenaFights.Plain.Post<PvpRankResp>(
            "pvprank", OnGetRankData, () => Ui.Challenge.Interactable = true, ("power", new { power.number, power = power.exponent }));
    }

    private void OnGetRankData(PvpRankResp reply)
    {
        Ui.Challenge.Interactable = reply.Result != PvpRankResp.Dropped;
        if (IsOpen && reply is { Result: not PvpRankResp.Dropped, SelfData: { } me })
        {
            Arena.me = me;
            ShowLadder(reply.RankData, me);
            ShowZone(me);
        }
    }

    private void ShowLadder(List<PvpRank> ladder, PvpRank me)
    {
        Ui.Ladder.Active = Ui.Podium.Active = true;
        Ui.List.Show(ladder, (UIArenaRankComponents.Place place, PvpRank row) => place.Row.Show(row), isResetPos: true);
        Ui.List.Cascade();
        Ui.Own.Show(me);
        int[] leftToRight = [1, 0, 2];
        Ui.Steps.Show([.. leftToRight.Where(index => index < ladder.Count).Select(index => ladder[index])], (step, row) =>
        {
            const float stepHeight = 34;
            step.Block.Height = 160 - (row.Rank * stepHeight);
            step.Number.Text = $"{row.Rank}";
            step.Champion.ShowRole(row.LeaderId);
            step.Champion.Motion = row.Rank == 1 ? "cheer" : "idle";
            step.Champion.PopIn(from: 0.3f, delay: 0.1f * row.Rank);
            step.PlayerName.Show(PlayerLook.Of(row.Uid, row));
        });
    }

    private void ShowZone(PvpRank me)
    {
        if (Rows<PvpZone>.Find(me.ZoneId) is not { } zone)
        {
            return;
        }

        Ui.Standing.Active = true;
        Ui.Title.Text = Localization.Format("竞技场标题文字") + Localization.Format(zone.ZoneName);
        Ui.ZoneIcon.Show(zone.ZoneIcon);
        Ui.Notice.Text = zone.Notice(me.Rank);
        if (Arena.Data.LastZoneId < me.ZoneId)
        {
            Views.Open<UIUniversalAwardView>(new UIUniversalAwardModel(me.ZoneId, null, CurrencyObtainPass.PVP));
        }

        Arena.Data.LastZoneId = me.ZoneId;
    }
}
