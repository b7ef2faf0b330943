/*
 * Holds a chat message with its place in a channel, its sender and its receiver. The field numbers
 * differ from those of CT_SendChatMessageReq, where chatTime is 7 and not 8, so a request has to
 * be copied member by member.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Protocol.@struct;

/// <summary>One stored chat message.</summary>
[ProtoContract]
public sealed class ChatMessageInfo : Extensible
{
    [ProtoMember(1)]
    public int chatType { get; set; }

    [ProtoMember(2)]
    public int chatIndex { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string content { get; set; } = "";

    [ProtoMember(4)]
    public ChatPlayerInfo? senderPlayer { get; set; }

    [ProtoMember(5)]
    public long receivePlayerId { get; set; }

    [ProtoMember(6)]
    public int messageType { get; set; }

    /// <summary>
    /// May hold ChatParameters.TextKey, which makes the content a key to look up instead of text to
    /// show.
    /// </summary>
    [ProtoMember(7)]
    public List<string> parameter { get; } = [];

    [ProtoMember(8)]
    public long chatTime { get; set; }

    [ProtoMember(9), DefaultValue("")]
    public string key { get; set; } = "";

    [ProtoMember(10), DefaultValue("")]
    public string channelId { get; set; } = "";

    [ProtoMember(11)]
    public ChatPlayerInfo? receivePlayer { get; set; }
}
