/*
 * Lists rows for news broadcasts and union chat: an expected request, a canned reply, the call
 * that sends the request and a condition that must hold afterwards. The rows share the locals
 * built before the list, so accHelpTime and answerhelp both change the one upgrade.
 */
using Game.Union;
using Protocol.@struct;

namespace Game.Tests;

public static partial class ApiForms
{
    /// <summary>
    /// RoleUpStar is called this long after the row starts, so the row has to wait 61 seconds
    /// before its request can go out.
    /// </summary>
    private const int MillisecondsBetweenReports = 61_000;

    private static BroadcastNewsProxy News => BroadcastNewsProxy.GetInstance();

    private static ChatProxy Chat => ChatProxy.GetInstance();

    public static IEnumerable<ApiForm> OfTheNewsAndTheChat()
    {
        const string done = """{"Result":10000}""";
        var (hasAsked, endTime) = (false, TimeHelper.GetTimeStamp_UTC() + 9000);
        var request = new UnionChatMsgInfo(new ChatMessageInfo
        {
            messageType = (int)ChatMsgType.UnionTechUpgrade,
            content = "h1",
            senderPlayer = new ChatPlayerInfo { uid = "7" },
        });
        // Starts with one helper, "8", and answerhelp expects two. The content "h1" of the request
        // is what the rows expect to see sent as helpId.
        var upgrade = new UnionTechUpgradeInfo(request, new UnionHelpItem { EndTime = endTime, HelpTimes = ["8"] });
        return
        [
            new("getbroadcastmessage", "POST maxId=0",
                $$"""{"Result":10000,"MaxMessageId":12,"Message":"801","Param":"102_8","PlayerInfo":{{Rival}} }""",
                () => { },
                () => News.Pending is { msgID: 12, Row.ID: 801, param: "102_8", playerInfo.NickName: "Biscuit" }),
            new("addbroadcastmessage", "POST id=801&parma=102_8", "",
                () => SingletonManager.UserScope.After(MillisecondsBetweenReports, () => News.RoleUpStar(102, 8)), () => true),
            new("askforhelp", "POST endTime=99&techId=101", done,
                () => Chat.SendUnionMsgHelp(101, 99, () => hasAsked = true), () => hasAsked),
            new("accHelpTime", "POST endTime=98&helpId=h1", done,
                () => Chat.UpdateUnionTechEndTime(upgrade, 98), () => upgrade.endTime == 98),
            new("uniontechhelp", "POST helpId=h1",
                $$"""{"Result":10000,"Help":[{"Id":"h1","Uid":"7","HelpTimes":["8"],"EndTime":{{endTime}},"TechId":10101}]}""",
                () =>
                {
                    Union.ShowSample();
                    // The plain request must already be in the record: the reply about h1 has to
                    // turn this entry into a UnionTechUpgradeInfo, and the check accepts exactly
                    // one entry.
                    Chat.UnionChatRecord.Add(request);
                    Chat.RequestChatRecord();
                },
                () => Chat.UnionChatRecord is [UnionTechUpgradeInfo { CanHelp: true, unionTechId: 10101, helpedPlayerList: ["8"] }]),
            new("answerhelp", "POST helpId=h1", done,
                () => Chat.OnHelp(upgrade, default), () => upgrade is { CanHelp: false, helpedPlayerList.Count: 2 }),
        ];
    }
}
