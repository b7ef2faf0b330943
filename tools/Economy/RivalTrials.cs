/*
 * Plays two modes against other players by sending the game's requests and waiting for each answer
 * through Questions.Ask. Conquer fights one rival after another; HoldStars repeats a round of
 * settling, holding, shielding and robbing until the season is nearly over. Both return a Trial of
 * places won out of places there are.
 */
using Game.Modes.Lord;
using Game.Modes.StarryBase;
using static Game.Modes.StarryBase.StarryBaseNetWorkHelper;

namespace Economy;

/// <summary>Fights in the modes whose rivals are other players.</summary>
public sealed class RivalTrials(HeadlessHost host)
{
    private const int LordDays = 2;
    private const int PrizedRanks = 3;

    private static readonly TimeSpan Away = TimeSpan.FromHours(8);

    private static StarryBaseSystem Sky => StarryBaseSystem.GetInstance();

    /// <summary>Attacks the weakest of each list, until every place is taken or two days' attacks are used.</summary>
    public Trial Conquer()
    {
        var (places, slaves) = (LordProxy.GetMaxSlaveCount(), 0);
        for (var attack = 0; attack < LordDays * LordProxy.GetMaxAttackCount() && slaves < places; attack++)
        {
            var rivals = host.Ask<List<SlavePlayerInfo>>(LordProxy.GetInstance().RenewAttackList);
            // LordPower counts where the rival has one, and FightPower otherwise.
            var weakest = rivals.MinBy(rival => (OperationData)(rival.LordPower ?? rival.FightPower))!;
            var fight = host.Ask<LordFight>(answer => GameRequest.Report.Post(
                "lordfight", answer, ("targetUid", weakest.Uid), Team, ("operateType", (int)AttackType.conquer)));
            // An answer without a report counts as a defeat, but still uses up an attack.
            slaves += fight.StoryReport?.Success == true ? 1 : 0;
        }

        return new Trial(slaves, places);
    }

    /// <summary>Holds the best free star and robs the richest, three times a day until the season ends.</summary>
    public Trial HoldStars()
    {
        var store = StarryBaseProxy.GetInstance();
        store.Data.Id = host.Ask<SeizeOpeningData>(answer => Request_getseizestartdata(GameRequest.Poll, answer)).ConfigId;
        Trials.Team(StarryBaseSystem.AttackingRoleQuantity).ForEach(store.Data.PlayerData.RoleIDs_attack.Add);
        Trials.Team(StarryBaseSystem.DefensiveRoleQuantity).ForEach(store.Data.PlayerData.RoleIDs_protect.Add);
        // Another round starts only with more than eight hours left, so the skip at its end does
        // not run past the season.
        while (store.SecondsLeft > Away.TotalSeconds)
        {
            host.Ask<object>(answer => Request_refreshSeize(isFresh => answer(isFresh)));
            Do(callback => Request_settlement(callback));
            // The results for 5 stand first, so one for 4 is taken only when there are none.
            var free = Sky.SearchResult(5).Concat(Sky.SearchResult(4)).First();
            Do(answer => Request_holdstar(free, answer));
            Do(Request_openshield);
            Rob();
            host.Skip(Away);
            host.Advance(1);
            UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        }

        // The first three ranks all score in full. With 20 players there are 17 rivals to beat:
        // rank 1 gives min(17, 19) = 17, rank 3 gives 17 and rank 4 gives 16.
        var rivals = Sky.roomData.Everybody().Count() - PrizedRanks;
        return new Trial(Math.Min(rivals, rivals + PrizedRanks - Sky.GetPlayerInfoModel().Rank), rivals);
    }

    private static (string, object) Team => ("playerInfo", PlayerInfo.GetMyInfo(Trials.Team()));

    private void Rob()
    {
        // The tickets are counted once at the start, while the stars are searched again before
        // each theft, since the last one may have changed what they yield.
        for (var tickets = StarryTicket.Attack.Count; tickets > 0; tickets--)
        {
            var richest = Sky.SearchResult(0).Concat(Sky.SearchResult(1))
                .MaxBy(star => StarryBasePlayerInfoModelHelper.StealProfit(star, Sky.GetPlayerInfo_StarID(star)!));
            Do(answer => Request_theftstar(richest, answer));
        }
    }

    /// <summary>
    /// Ask takes only reference types, because null means "no answer yet"; the enum is therefore
    /// boxed on the way in and unboxed here.
    /// </summary>
    private eStarryBaseResultType Do(Action<Action<eStarryBaseResultType>> deed) =>
        (eStarryBaseResultType)host.Ask<object>(answer => deed(result => answer(result)));
}
