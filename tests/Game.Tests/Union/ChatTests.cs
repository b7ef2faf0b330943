/*
 * Checks which union chat notices about the limited-time boss stay enabled, how a remaining time
 * is written out, and that a role's star-up reaches the world channel. The first test feeds
 * messages straight into a UIChatModel of its own, while the last goes through the shared
 * ChatProxy and waits for the record to fill.
 */
using Game.Union;

namespace Game.Tests;

public sealed class ChatTests : HomeTest
{
    private static ChatProxy Chat => ChatProxy.GetInstance();

    /// <summary>
    /// Creation time decides, not order of arrival: in the second row the notice made at 1 arrives
    /// last and is still the one disabled. Two Text messages leave each other alone.
    /// </summary>
    [Theory]
    [InlineData(ChatMsgType.PromptToUnlockLimitedTimeBoss, 1, ChatMsgType.LimitedTimeBossUnlocked, 2, false, true)]
    [InlineData(ChatMsgType.PromptToUnlockLimitedTimeBoss, 2, ChatMsgType.LimitedTimeBossUnlocked, 1, true, false)]
    [InlineData(ChatMsgType.LimitedTimeBossUnlocked, 1, ChatMsgType.LimitedTimeBossUnlocked, 2, false, true)]
    [InlineData(ChatMsgType.Text, 1, ChatMsgType.Text, 2, true, true)]
    public void OnlyTheNewestNoticeAboutTheBossCounts(
        ChatMsgType first, long firstTime, ChatMsgType second, long secondTime, bool isFirstLeft, bool isSecondLeft)
    {
        UnionChatMsgInfo[] sent =
        [
            new() { id = "a", chatMsgType = first, createdTime = firstTime },
            new() { id = "b", chatMsgType = second, createdTime = secondTime },
        ];
        var model = new UIChatModel();

        Array.ForEach(sent, message => model.UpdateUnionChatRecord([message]));
        // Sending id "b" again must not add an entry, which is why the count below stays at 2.
        model.UpdateUnionChatRecord([new UnionChatMsgInfo { id = "b", chatMsgType = second, createdTime = secondTime }]);

        Assert.Equal((isFirstLeft, isSecondLeft, 2), (sent[0].enabled, sent[1].enabled, model.UnionChatRecord.Count));
        Assert.True(model.UnionChatRecord[0].createdTime <= model.UnionChatRecord[1].createdTime);
    }

    [Theory]
    [InlineData(59, "59S")]
    [InlineData(3600, " 1H00M")]
    [InlineData(104400, " 1D05H")]
    public void TheTimeLeftHasTwoParts(long seconds, string text) => Assert.Equal(text, ChatProxy.GetRemainTimeStr(seconds));

    [Fact]
    public void NewsIsRepeatedInTheWorldsChannel()
    {
        Unlock(SystemIds.WorldNews);
        BroadcastNewsProxy.GetInstance().RoleUpStar(102, 8);
        Game.Until(() => Chat.Model.WorldChatRecord.Count == 1);
        Assert.Equal((true, true), (Chat.Model.WorldChatRecord[0].IsOwn, Chat.Model.WorldChatRecord[0].Words.Contains('8')));
    }
}
