using Newtonsoft.Json;

namespace Game.Union;

/// <summary>One message of a chat, also as the device keeps it.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class ChatMsgInfo
{
    public ChatMsgInfo()
    {
    }

    protected ChatMsgInfo(ChatMsgInfo other)
    {
        (id, uid, sentPlayerInfo, createdTime) = (other.id, other.uid, other.sentPlayerInfo, other.createdTime);
        (unionId, unionJob, chatMsgType, msgText) = (other.unionId, other.unionJob, other.chatMsgType, other.msgText);
    }

    [JsonProperty]
    public string id { get; init; } = "";

    [JsonProperty]
    public string uid { get; init; } = "";

    [JsonProperty]
    public HeadInfo sentPlayerInfo { get; init; } = new();

    /// <summary>UTC milliseconds.</summary>
    [JsonProperty]
    public long createdTime { get; init; }

    [JsonProperty]
    public string? unionId { get; init; }

    [JsonProperty]
    public UnionJob unionJob { get; init; } = UnionJob.Member;

    [JsonProperty]
    public ChatMsgType chatMsgType { get; init; }

    /// <summary>The text, or the id of a request for help.</summary>
    [JsonProperty]
    public string msgText { get; init; } = "";

    public bool IsOwn => uid == User.UserID;

    public PlayerLook Sender => PlayerLook.Of(uid, sentPlayerInfo);

    /// <summary>Whether it has a row.</summary>
    public virtual bool IsShown => true;

    public virtual string Words => msgText;
}
