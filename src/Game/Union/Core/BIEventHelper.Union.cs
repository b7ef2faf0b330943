/*
 * Reports the union's events to analytics, each under a fixed name with its fields. Events about
 * the player's own union read its id and the player's job at the moment of sending, so an exit has
 * to be reported before the proxy forgets the union.
 */
using Game.Union;

namespace Game.Core;

public static partial class BIEventHelper
{
    private static string UnionID => UnionProxy.GetInstance().ReportedID;

    public static void SendUnionTap() => SendEvent("union_tap", ("UnionID", UnionID));

    public static void SendUnionSetup(UnionBaseInfo union) => SendEvent("union_Setup", ("UnionID", union.Id), ("UnionName", union.Name));

    /// <summary>
    /// UnionProxy passes "1" for an application that lets the player in at once, "2" for one that
    /// an officer accepts and "3" for quick joining.
    /// </summary>
    public static void SendUnionJoin(UnionBaseInfo union, string joinType, string uid) =>
        SendEvent("union_join", ("UnionID", union.Id), ("JoinType", joinType), ("JoinLv", JoinLv(union)), ("JoinUid", uid));

    public static void SendUnionExit(UnionProxy union) => SendEvent("union_exit", ("UnionID", UnionID), ("UnionPost", Post(union)));

    public static void SendUnionManage(string unionId, string uid, int action) =>
        SendEvent("union_manage", ("UnionID", unionId), ("AcceptUID", uid), ("AcceptType", action));

    public static void SendUnionInfoChange(UnionProxy union, int level) => SendEvent(
        "union_news",
        ("UnionID", UnionID),
        ("UnionName", union.baseInfo.Name),
        ("UnionNews", union.baseInfo.Notice),
        ("JoinType", $"{union.baseInfo.AddCondition + 1}"),
        ("JoinLv", JoinLv(union.baseInfo)),
        ("UnionPost", Post(union)),
        ("UnionLv", $"{level}"));

    public static void SendUnionTech(int techId, int level, int cost, long left) =>
        SendEvent("union_tech", ("UnionID", UnionID), ("TechID", techId), ("TechLv", level), ("TechCost", cost), ("TechHood", left));

    private static string JoinLv(UnionBaseInfo union) => $"{UnionTableDatas.GetLevelConditionMaxLv(union.LevelCondition)}";

    /// <summary>
    /// Jobs are reported one higher than their enum value; a player whose own row is unknown counts
    /// as a member.
    /// </summary>
    private static string Post(UnionProxy union) => $"{(int)(union.self?.Job ?? UnionJob.Member) + 1}";
}
