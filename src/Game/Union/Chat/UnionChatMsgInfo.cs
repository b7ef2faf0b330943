/*
 * Turns a raw chat message from the server into an entry of the union's chat, and decides whether
 * it is still worth showing and in which words. The public constructor settles sender, time, type
 * and text once. IsShown, Words and SecondsLeft are worked out anew at each read, because they
 * depend on the clock and on the state of the union's bosses. UnionTechUpgradeInfo builds on such
 * an entry through the protected constructor.
 */
using Newtonsoft.Json;
using Protocol.@struct;

namespace Game.Union;

/// <summary>One message of the union's chat.</summary>
public class UnionChatMsgInfo : ChatMsgInfo
{
    /// <summary>
    /// The largest ten-digit number still counts as seconds: 1,700,000,000 is multiplied up to
    /// milliseconds, while 1,700,000,000,000 is kept as it is.
    /// </summary>
    private const long LastTimeInSeconds = 9_999_999_999;

    [JsonConstructor]
    public UnionChatMsgInfo()
    {
    }

    public UnionChatMsgInfo(ChatMessageInfo message)
    {
        var (sender, look) = (message.senderPlayer ?? new ChatPlayerInfo(), message.senderPlayer?.headInfo ?? new PlayerHeadInfo());
        // A type outside this range is treated as Text, with a fixed notice in place of its
        // content.
        var isKnown = message.messageType is >= (int)ChatMsgType.Text and <= (int)ChatMsgType.NewMemberJoined;
        (id, uid, unionId, unionJob) = (message.key, sender.uid, message.channelId, (UnionJob)sender.job);
        sentPlayerInfo = new HeadInfo
        {
            NickName = look.nickName,
            HeadIconId = look.headIconId,
            HeadIconUrl = look.headIconUrl,
            HeadFrameId = look.headFrameId,
            TitleFrameId = look.titleFrameId,
            NickNameColorId = look.nickNameColorId,
            VipLevel = look.vipLevel,
        };
        createdTime = message.chatTime > LastTimeInSeconds ? message.chatTime : message.chatTime * TimeHelper.MillisecondsPerSecond;
        chatMsgType = isKnown ? (ChatMsgType)message.messageType : ChatMsgType.Text;
        msgText = !isKnown ? Localization.Format("消息未定义")
            : message.parameter.Contains(ChatParameters.TextKey) ? Localization.Format(message.content) : message.content;
    }

    /// <summary>
    /// Takes over only what the base copies: enabled starts as true again and updatedTime as 0, for
    /// the subclass to set.
    /// </summary>
    protected UnionChatMsgInfo(UnionChatMsgInfo other)
        : base(other)
    {
    }

    /// <summary>Cleared when a newer message has taken its place, or there is nothing left to do about it.</summary>
    [JsonProperty]
    public bool enabled { get; set; } = true;

    /// <summary>When the server last told how it stands, in UTC milliseconds.</summary>
    [JsonProperty]
    public long updatedTime { get; init; }

    /// <summary>
    /// A help request stays hidden in this class, as only UnionTechUpgradeInfo knows how far the
    /// helps have come.
    /// </summary>
    public override bool IsShown => enabled && chatMsgType switch
    {
        ChatMsgType.UnionTechUpgrade => false,
        ChatMsgType.GiftPackPurchased => SecondsLeft > 0,
        ChatMsgType.LimitedTimeBossUnlocked => Bosses.UnionBossData == null || Bosses.IsEnterBossState(),
        _ => true,
    };

    public override string Words => chatMsgType switch
    {
        ChatMsgType.GiftPackPurchased => Localization.Format("联盟本地化key61"),
        ChatMsgType.LimitedTimeBossUnlocked => Localization.Format("联盟本地化key65"),
        ChatMsgType.PromptToUnlockLimitedTimeBoss => Localization.Format("联盟本地化key64"),
        ChatMsgType.NewMemberJoined => Localization.Format("联盟本地化key58"),
        _ => msgText,
    };

    /// <summary>
    /// Falls to 0 and below once the time is up, which is how IsShown comes to hide a gift pack.
    /// </summary>
    public long SecondsLeft => chatMsgType == ChatMsgType.LimitedTimeBossUnlocked
        ? Bosses.LimitSecondsLeft
        : (createdTime / TimeHelper.MillisecondsPerSecond) + UnionBossProxy.DoubleSignSeconds - TimeHelper.GetTimeStamp_UTC();

    private static UnionBossProxy Bosses => UnionBossProxy.GetInstance();

    /// <summary>Whether a newer copy of the same message takes its place.</summary>
    public virtual bool CanUpdate(UnionChatMsgInfo newMsgInfo) => enabled && updatedTime < newMsgInfo.updatedTime;
}
