using Game.Modes.Arena;

namespace Economy;

/// <summary>Spends the arena's tickets on the best placed of those rivals who look weaker, as most players would.</summary>
public sealed class ArenaClimber(HeadlessHost host)
{
    private const int FreeRefreshes = 2;

    /// <summary>The zone of the ladder, from 1.</summary>
    public int Zone { get; private set; } = 1;

    /// <summary>How many of the duels were won.</summary>
    public int SpendTickets()
    {
        if (!SystemManagement.IsSystemOpen(SystemIds.Arena) || ArenaProxy.PvpArenaIsClose().IsClosed)
        {
            return 0;
        }

        // The way leads over the map, where the power is taken that counts in duels.
        Player.GetInstance().GetNowPVPFightingCapacity();
        var own = RoleProxy.GetInstance().GetAllPvpPower(Trials.Team());
        var ladder = host.Ask<PvpRankResp>(answer => GameRequest.Report.Post(
            "pvprank", answer, ("power", new { own.number, power = own.exponent })));
        Zone = ladder.SelfData!.ZoneId;
        var won = 0;
        while (CoinProxy.GetInstance().TrySpend(ArenaProxy.Ticket, 1, CurrencyObtainPass.竞技场))
        {
            won += Duel(own) ? 1 : 0;
        }

        return won;
    }

    /// <summary>The zone that the month's play has led to; it counts only while duels are won there.</summary>
    public Trial Climb() => new(SpendTickets() > 0 ? Zone : 0, Rows<PvpZone>.All.Count);

    private bool Duel(OperationData own)
    {
        var rivals = Rivals(("refresh", "false"));
        for (var refresh = 0; refresh < FreeRefreshes && !rivals.Exists(IsWeaker); refresh++)
        {
            rivals = Rivals(("refresh", "true"), ("refreshType", PvpFightList.FreeRefresh));
        }

        var rival = rivals.OrderByDescending(IsWeaker).ThenByDescending(rival => rival.Score).First();
        return host.Ask<StoryReport>(answer => GameRequest.Report.Post(
            "pvpfight", answer, ("targetUid", rival.Uid), ("playerInfo", PlayerInfo.GetMyInfo(Trials.Team())))).Success;

        bool IsWeaker(PvpFightData rival) => (OperationData)rival.FightPower < own;
    }

    private List<PvpFightData> Rivals(params (string, object)[] fields) => host
        .Ask<PvpFightList>(answer => GameRequest.Report.Get("pvpfightlist", answer, fields)).FightList
        .FindAll(rival => new UIArenaPlayerModel(rival).GetProtectTime == 0);
}
