/*
 * Pairs a uid with an optional look; when absent from the bytes, headInfo is null but uid is
 * empty.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Protocol.@struct;

/// <summary>A chat participant.</summary>
[ProtoContract]
public sealed class ChatPlayerInfo : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string uid { get; set; } = "";

    [ProtoMember(2)]
    public PlayerHeadInfo? headInfo { get; set; }

    [ProtoMember(3)]
    public int job { get; set; }
}
