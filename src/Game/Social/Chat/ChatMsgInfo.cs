using Game.Union;
using Protocol.@struct;

namespace Game.Social;

/// <summary>One message of the union's chat.</summary>
public sealed class ChatMsgInfo
{
    private const long LastTimeInSeconds = 9_999_999_999;

    public ChatMsgInfo(ChatMessageInfo message)
    {
        var (sender, look) = (message.senderPlayer ?? new ChatPlayerInfo(), message.senderPlayer?.headInfo ?? new PlayerHeadInfo());
        var isKnown = message.messageType is >= (int)ChatMsgType.Text and <= (int)ChatMsgType.NewMemberJoined;
        id = message.key;
        Sender = new PlayerLook(
            sender.uid, look.nickName, look.headIconId, look.headIconUrl, look.headFrameId, look.nickNameColorId, look.vipLevel);
        unionJob = (UnionJob)sender.job;
        createdTime = message.chatTime > LastTimeInSeconds ? message.chatTime : message.chatTime * TimeHelper.MillisecondsPerSecond;
        chatMsgType = isKnown ? (ChatMsgType)message.messageType : ChatMsgType.Text;
        msgText = isKnown ? message.content : Localization.Format("消息未定义");
    }

    public string id { get; }

    public PlayerLook Sender { get; }

    public UnionJob unionJob { get; }

    /// <summary>UTC milliseconds.</summary>
    public long createdTime { get; }

    public ChatMsgType chatMsgType { get; }

    /// <summary>The text, or the id of a request for help.</summary>
    public string msgText { get; }

    /// <summary>Cleared when a newer message has taken its place.</summary>
    public bool enabled { get; set; } = true;

    /// <summary>How a request for help stands, once the server has said.</summary>
    public UnionHelpItem? Help { get; set; }

    public bool IsOwn => Sender.Uid == User.UserID;

    /// <summary>Whether it still has a row: notices go once there is nothing left to do about them.</summary>
    public bool IsShown => enabled && chatMsgType switch
    {
        ChatMsgType.UnionTechUpgrade => Help != null && UnionTechProxy.IsOpen(Help),
        ChatMsgType.GiftPackPurchased => SecondsLeft > 0,
        ChatMsgType.LimitedTimeBossUnlocked => Bosses.IsEnterBossState(),
        _ => true,
    };

    public bool CanHelp => Help != null && IsShown && !IsOwn && !Help.HelpTimes.Contains(User.UserID);

    public ResearchTableData? Research => Help == null ? null : Rows<UnionTechTableData>.Find(Help.TechId);

    public string Words => chatMsgType switch
    {
        ChatMsgType.UnionTechUpgrade =>
            Localization.Format("联盟本地化key59", Localization.Format(Rows<UnionTechRow>.Find(Research?.StudyID ?? 0)?.NameKey)),
        ChatMsgType.GiftPackPurchased => Localization.Format("联盟本地化key61"),
        ChatMsgType.LimitedTimeBossUnlocked => Localization.Format("联盟本地化key65"),
        ChatMsgType.PromptToUnlockLimitedTimeBoss => Localization.Format("联盟本地化key64"),
        ChatMsgType.NewMemberJoined => Localization.Format("联盟本地化key58"),
        _ => UnionTableDatas.Words(msgText),
    };

    public long SecondsLeft => chatMsgType == ChatMsgType.LimitedTimeBossUnlocked
        ? Bosses.LimitSecondsLeft
        : (createdTime / TimeHelper.MillisecondsPerSecond) + UnionBossProxy.DoubleSignSeconds - TimeHelper.GetTimeStamp_UTC();

    private static UnionBossProxy Bosses => UnionBossProxy.GetInstance();

    /// <summary>Of the boss's notices, and of one sender's requests for help, only the newest counts.</summary>
    public bool Replaces(ChatMsgInfo older) => chatMsgType switch
    {
        ChatMsgType.UnionTechUpgrade => older.chatMsgType == chatMsgType && older.Sender.Uid == Sender.Uid,
        ChatMsgType.LimitedTimeBossUnlocked or ChatMsgType.PromptToUnlockLimitedTimeBoss =>
            older.chatMsgType is ChatMsgType.LimitedTimeBossUnlocked or ChatMsgType.PromptToUnlockLimitedTimeBoss,
        _ => false,
    };
}
