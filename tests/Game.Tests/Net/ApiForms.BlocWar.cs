/*
 * Gives the forms of the bloc war in an order that matters, because the replies build on each
 * other. The reply of blocWarInfo sets group 2 and score 41, the group rank then expects that
 * score, and the report raises it to 53. Ids and powers vary from run to run and are written as
 * "*", while scores, keys and types are literal.
 */
using Game.Modes.BlocWar;
using static Game.Config.GameConstants;

namespace Game.Tests;

public static partial class ApiForms
{
    private static BlocWarProxy War => BlocWarProxy.GetInstance();

    public static IEnumerable<ApiForm> OfTheBlocWar()
    {
        // The values are free, but the three members are not: ApiForm also compares their names
        // and number.
        const string power = """power={"Number":"*","Power":"*","IsZero":"*"}""";
        // The attributes add up to 500 + 10 + 0 = 510, the progress expected from the first form.
        const string own = """{"Id":2,"UUID":"key-2","Attributes":{"1":500,"2":10,"3":0},"Score":900}""";
        const string other = """{"Id":1,"UUID":"key-1","Attributes":{},"Score":300}""";
        // The player's own row comes first and with an outdated 5. The game has to use the 41 it
        // holds and put the player at index 1, behind the 70000 of player 8.
        var members = $$"""
            [{{{Look}},"Uid":"{{User.UserID}}","FightPower":{{Power}},"Score":5},{{{Look}},"Uid":"8","FightPower":null,"Score":70000}]
            """;
        // Read before a form is asked, since the reply of blocWarInfo hands out 3 more.
        var potions = CoinProxy.GetInstance().GetNumber(CURRENCY_TYPE_BLOCWAR_RECOVERYITEM_COIN);
        // Filled by the callbacks of Ask and read by IsUnderstood, which share these variables
        // through their closures.
        ServerRankData? ranks = null;
        BlocWarMyRanK? final = null;
        // The reply of blocWarInfo lists group 2 before group 1, and the check wants them sorted
        // by id.
        return
        [
            new("blocWarSelfInfo", $"POST id=*&{power}", $$"""{"Result":10000,"GroupInfo":{{own}}}""",
                () => War.ReqBlocInfoFroRed(_ => { }), () => War.Progress(BlocWarLadder.Faction) == 510),
            new("blocWarInfo", $"POST id=*&{power}&received=*",
                $$"""
                {"Result":10000,"Group":2,"Score":41,"Names":["Biscuit"],"UnReceivedItemCount":3,"GroupInfos":[{{own}},{{other}}]}
                """,
                () => War.ReqBlocInfo(_ => { }),
                () => War.blocInfo is { Score: 41, GroupInfos: [{ Id: 1 }, { Id: 2 }] } && War.Data.GroupID == 2 && Shows("Biscuit")
                    && CoinProxy.GetInstance().GetNumber(CURRENCY_TYPE_BLOCWAR_RECOVERYITEM_COIN) == potions + 3),
            new("blocWarGroupRank", "POST groupId=key-2&id=*",
                $$"""{"Result":10000,"SelfRank":-1,"RankData":{{members}},"GroupId":2}""",
                () => War.RequestRankData(2, data => ranks = data),
                () => ranks is { selfRank: 1, Self: ScoreRank { Score: 41 } }),
            new("blocWarRank", "POST id=*",
                $$"""{"Result":10000,"SelfRank":-1,"SelfScore":41,"RankData":{{members}},"GroupId":2}""",
                () => RankSystem.GetInstance().RequestDataForce(RankType.Factionclash),
                () => RankSystem.GetInstance().GetCached(RankType.Factionclash) is { selfScore: 41, rankData: [{ Uid: "8" }] }),
            new("blocWarReport", "POST id=*&key=*&power=12&score=12", """{"Result":10000}""",
                () =>
                {
                    (War.Data.Report.Key, War.Data.Report.Score) = (1, 12);
                    // Sends the pending report. Once it is accepted, its 12 points make 41 + 12 =
                    // 53 and the key returns to 0.
                    War.SendWhatIsOwed();
                },
                () => War.blocInfo is { Score: 53 } && War.Data.Report.Key == 0),
            new("blocWarAddExp", "POST exp=5&id=*&type=2",
                $$"""{"Result":10000,"Group":2,"Score":53,"Names":[],"UnReceivedItemCount":3,"GroupInfos":[{{own}}]}""",
                () => War.RequestAddExpData(5, FactionclashAttributeType.Damage, _ => { }),
                () => War.blocInfo is { GroupInfos: [{ Id: 2 }] }),
            new("blocWarSelfRank", "POST id=*", """{"Result":10000,"SelfRank":4,"FactionRank":1,"Id":2}""",
                () => War.CalcResultRank(GameRequest.Poll, reply => final = reply),
                () => final is { SelfRank: 4, FactionRank: 1, Id: 2 }),
        ];
    }
}
