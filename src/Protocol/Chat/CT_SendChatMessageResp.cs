using ProtoBuf;
using Protocol.@struct;

namespace Protocol.chat;

/// <summary>The message as it was stored.</summary>
[ProtoContract]
public sealed class CT_SendChatMessageResp : Extensible
{
    [ProtoMember(1)]
    public ChatMessageInfo? chatMessage { get; set; }
}
