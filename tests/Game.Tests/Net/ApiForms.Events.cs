/*
 * Gives the forms of the sprint and of the two purchase events. OfTheEvents first registers a
 * sprint for a running activity, because its requests carry that run's id and times. Order
 * matters: the reply to the score puts the sprint into group g1, which the rank request then has
 * to name. OfPurchaseEvent builds the forms that the stomp and sheep events share.
 */
using Game.Events.PurchaseEvents;
using Game.Events.Sheep;
using Game.Events.Sprint;
using Game.Events.Stomp;

namespace Game.Tests;

public static partial class ApiForms
{
    public static IEnumerable<ApiForm> OfTheEvents()
    {
        var sprints = SprintProxy.GetInstance();
        // First throws if no activity up to Skill is running, so the test depends on such a run
        // being there.
        var run = SprintTimeProxy.GetCurrentActivity().First(run => run.activityType <= SprintTimeProxy.ActivityType.Skill);
        // Starts at 1000, so that the 5 gained below are sent as a score of 5 and a total of 1005.
        var sprint = new RTSSprintData { Id = run.id, Type = run.activityType, Task = { TaskProgress = 1000 } };
        sprints.Data.SprintList.Add(sprint);
        sprints.CurrentDataDic.Add(run.id, sprint);
        const string none = """{"number":0.0,"power":0}""";
        const string bigNumbers = $"bigScore={none}&bigTotal={none}";
        var row = $$"""{{{Look}},"Uid":"7","FightPower":{{Power}},"Score":2000,"BigScore":null}""";
        // Props of three kinds are posted because the type of the run is not fixed; the expected
        // score of 5 shows that one kind counts. In the ranking the reply names just player 7 with
        // 2000, and the game adds itself behind, at index 1.
        return
        [
            new("addsprintscore",
                $"POST {bigNumbers}&endTime={run.endTime}&groupId=&id={run.id}&score=5&startTime={run.startTime}&total=1005",
                $$"""{"Result":10000,"SelfRank":-1,"RankData":[],"GroupId":"g1","Id":{{run.id}} }""",
                () => Array.ForEach([1, 2, 3], kind => MSG_ADD_PROPS_Summon.Post(kind, 5)), () => sprint.GroupID == "g1"),
            new("sprinttrank", $"POST endTime={run.endTime}&groupId=g1&id={run.id}&startTime={run.startTime}",
                $$"""{"Result":10000,"SelfRank":-1,"RankData":[{{row}}],"GroupId":"g1","Id":{{run.id}} }""",
                () => RankSystem.GetInstance().RequestDataForce(RankType.Sprint, null, sprint),
                () => RankSystem.GetInstance().GetCached(RankType.Sprint, sprint) is { selfRank: 1, rankData: [{ Uid: "7" }, _] }),
            .. OfPurchaseEvent(MonsterStompEvent.Current, "1000", GameConstants.CURRENCY_TYPE_MONSTER_STOMP_FOOTPRINT),
            .. OfPurchaseEvent(SheepEvent.Current, "1002", GameConstants.CURRENCY_TYPE_SHEEP_POINT),
        ];
    }

    // The two events take turns, so that only one of them has a score to send.
    private static IEnumerable<ApiForm> OfPurchaseEvent(PurchaseEvent owner, string rankType, int points)
    {
        // Read while the forms are built, before a reply changes the group. The score form can
        // therefore name it, but the board form needs "*", since by then the group may be g2.
        var (id, group) = (owner.Record.Id, owner.Record.GroupID);
        var board = new ApiForm("activerankgroup", $"POST groupId=*&id={id}&rankType={rankType}",
            $$"""{"Result":10000,"SelfRank":0,"RankData":[{{{Look}},"Uid":"7","FightPower":{{Power}},"Score":2000}],"GroupId":"g3"}""",
            () => RankSystem.GetInstance().RequestDataForce(owner.Terms.RankType),
            () => owner.Record.GroupID == "g3" && RankSystem.GetInstance().GetCached(owner.Terms.RankType) is { rankData: [{ Uid: "7" }] });
        // An event that is not running sends no score, so its board is checked alone. Otherwise
        // the total is worked out here, before Gain adds the 5 points.
        return !owner.IsRunning ? [board] :
        [
            new("addmonsterstompscore", $"POST groupId={group}&id={id}&rankType={rankType}&score=5&total={owner.Points + 5}",
                """{"Result":10000,"SelfRank":-1,"RankData":[],"GroupId":"g2"}""",
                () => CoinProxy.GetInstance().Gain(points, 5, CurrencyObtainPass.活动羊), () => owner.Record.GroupID == "g2"),
            board,
        ];
    }
}
