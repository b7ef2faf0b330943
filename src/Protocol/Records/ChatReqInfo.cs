using System.ComponentModel;
using ProtoBuf;

namespace Protocol.@struct;

/// <summary>One channel of a chat-history request, with the highest index the client holds.</summary>
[ProtoContract]
public sealed class ChatReqInfo : Extensible
{
    [ProtoMember(1)]
    public int chatType { get; set; }

    [ProtoMember(2)]
    public int chatIndex { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string channelId { get; set; } = "";
}
