using ProtoBuf;
using Protocol.@struct;

namespace Protocol.chat;

/// <summary>The messages of the asked channel.</summary>
[ProtoContract]
public sealed class CT_ChatMessageResp : Extensible
{
    [ProtoMember(1)]
    public List<ChatMessageInfo> chatMessage { get; } = [];
}
