using ProtoBuf;
using Protocol.@struct;

namespace Protocol.chat;

/// <summary>Fetches the messages of a channel.</summary>
[ProtoContract]
public sealed class CT_ChatMessageReq : Extensible
{
    [ProtoMember(1)]
    public List<ChatReqInfo> chatReq { get; } = [];
}
