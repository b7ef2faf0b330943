/*
 * Turns a chat message from the server into a read-only record that views can show. The
 * constructor evens out missing senders, two units of time and unknown message types. The copy
 * constructor lets a subclass stand in for an existing message under the same id and time.
 */
using Protocol;
using Protocol.@struct;

namespace Game.Social;

/// <summary>One message of a chat.</summary>
public class ChatMsgInfo
{
    private const long LastTimeInSeconds = 9_999_999_999;

    public ChatMsgInfo(ChatMessageInfo message)
    {
        var (sender, look) = (message.senderPlayer ?? new ChatPlayerInfo(), message.senderPlayer?.headInfo ?? new PlayerHeadInfo());
        // A type outside this range becomes a text message with a fixed notice, and its content is
        // not used.
        var isKnown = message.messageType is >= (int)ChatMsgType.Text and <= (int)ChatMsgType.NewMemberJoined;
        id = message.key;
        Sender = new PlayerLook(
            sender.uid, look.nickName, look.headIconId, look.headIconUrl, look.headFrameId, look.nickNameColorId, look.vipLevel);
        unionJob = (UnionJob)sender.job;
        // 1,700,000,000 is within the limit and becomes 1,700,000,000,000; a value above the limit
        // is taken to be milliseconds already.
        createdTime = message.chatTime > LastTimeInSeconds ? message.chatTime : message.chatTime * TimeHelper.MillisecondsPerSecond;
        chatMsgType = isKnown ? (ChatMsgType)message.messageType : ChatMsgType.Text;
        msgText = isKnown ? message.content : Localization.Format("消息未定义");
    }

    protected ChatMsgInfo(ChatMsgInfo other) => (id, Sender, unionJob, createdTime, chatMsgType, msgText) =
        (other.id, other.Sender, other.unionJob, other.createdTime, other.chatMsgType, other.msgText);

    public string id { get; }

    public PlayerLook Sender { get; }

    public UnionJob unionJob { get; }

    /// <summary>UTC milliseconds.</summary>
    public long createdTime { get; }

    public ChatMsgType chatMsgType { get; }

    /// <summary>The text, or the id of a request for help.</summary>
    public string msgText { get; }

    public bool IsOwn => Sender.Uid == User.UserID;
}
