using Game.Union;
using Protocol;
using Protocol.@struct;

namespace Game.Social;

/// <summary>One message of the union's chat.</summary>
public class UnionChatMsgInfo : ChatMsgInfo
{
    public UnionChatMsgInfo(ChatMessageInfo message)
        : base(message)
    {
    }

    protected UnionChatMsgInfo(UnionChatMsgInfo other)
        : base(other)
    {
    }

    /// <summary>Cleared when a newer message has taken its place, or there is nothing left to do about it.</summary>
    public bool enabled { get; set; } = true;

    /// <summary>When the server last told how it stands, in UTC milliseconds.</summary>
    public long updatedTime { get; init; }

    /// <summary>Whether it still has a row: notices go once there is nothing left to do about them.</summary>
    public virtual bool IsShown => enabled && chatMsgType switch
    {
        ChatMsgType.UnionTechUpgrade => false,
        ChatMsgType.GiftPackPurchased => SecondsLeft > 0,
        ChatMsgType.LimitedTimeBossUnlocked => Bosses.IsEnterBossState(),
        _ => true,
    };

    public virtual string Words => chatMsgType switch
    {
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

    /// <summary>Whether a newer copy of the same message takes its place.</summary>
    public virtual bool CanUpdate(UnionChatMsgInfo newMsgInfo) => enabled && updatedTime < newMsgInfo.updatedTime;

    /// <summary>Of the boss's notices, and of one sender's requests for help, only the newest counts.</summary>
    public bool Replaces(UnionChatMsgInfo older) => chatMsgType switch
    {
        ChatMsgType.UnionTechUpgrade => older.chatMsgType == chatMsgType && older.Sender.Uid == Sender.Uid,
        ChatMsgType.LimitedTimeBossUnlocked or ChatMsgType.PromptToUnlockLimitedTimeBoss =>
            older.chatMsgType is ChatMsgType.LimitedTimeBossUnlocked or ChatMsgType.PromptToUnlockLimitedTimeBoss,
        _ => false,
    };
}
