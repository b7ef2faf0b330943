/*
 * Carries a chat message to be posted, with its sender, channel and optional receiver. Protobuf
 * matches the fields by number, so a member can be renamed but not renumbered.
 */
using System.ComponentModel;
using ProtoBuf;
using Protocol.@struct;

namespace Protocol.chat;

/// <summary>Posts a chat message.</summary>
[ProtoContract]
public sealed class CT_SendChatMessageReq : Extensible
{
    /// <summary>
    /// Null when the bytes lack the field, so a reader has to check it.
    /// </summary>
    [ProtoMember(1)]
    public ChatPlayerInfo? sendPlayerInfo { get; set; }

    [ProtoMember(2)]
    public int chatType { get; set; }

    [ProtoMember(3)]
    public int chatIndex { get; set; }

    [ProtoMember(4), DefaultValue("")]
    public string content { get; set; } = "";

    [ProtoMember(5)]
    public int messageType { get; set; }

    /// <summary>
    /// There is no setter: the deserializer adds to this list, and an empty list writes nothing.
    /// </summary>
    [ProtoMember(6)]
    public List<string> parameter { get; } = [];

    [ProtoMember(7)]
    public long chatTime { get; set; }

    [ProtoMember(8), DefaultValue("")]
    public string key { get; set; } = "";

    [ProtoMember(9), DefaultValue("")]
    public string channelId { get; set; } = "";

    [ProtoMember(10)]
    public ChatPlayerInfo? receivePlayerInfo { get; set; }
}
