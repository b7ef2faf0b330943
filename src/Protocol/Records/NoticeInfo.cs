/*
 * Holds an announcement's id, texts and picture paths; only the id is written whatever its value,
 * while empty texts are left out and read back as empty.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Protocol.@struct;

/// <summary>An announcement sent with the server list.</summary>
[ProtoContract]
public sealed class NoticeInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int noticeId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string title { get; set; } = "";

    [ProtoMember(3), DefaultValue("")]
    public string content { get; set; } = "";

    /// <summary>
    /// Repeated field: the order of the paths is kept on the wire.
    /// </summary>
    [ProtoMember(4)]
    public List<string> picPath { get; } = [];

    [ProtoMember(5), DefaultValue("")]
    public string acttime { get; set; } = "";

    [ProtoMember(6), DefaultValue("")]
    public string actName { get; set; } = "";
}
