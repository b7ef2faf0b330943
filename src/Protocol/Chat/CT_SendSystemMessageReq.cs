/*
 * Wraps the message record to post; the field is written even when the record holds only defaults.
 */
using ProtoBuf;
using Protocol.@struct;

namespace Protocol.chat;

/// <summary>Posts a system message.</summary>
[ProtoContract]
public sealed class CT_SendSystemMessageReq : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public ChatMessageInfo messageInfo { get; set; } = new();
}
