/*
 * Holds one path of a batch or reply as protobuf fields, matched by number; a row whose type
 * fields are absent reads as NIL and String.
 */
using System.ComponentModel;
using ProtoBuf;

namespace com.archive.pb;

/// <summary>One path that is saved, deleted or read.</summary>
[ProtoContract]
public sealed class Row : ArchiveMessage<Row>
{
    [ProtoMember(1), DefaultValue("")]
    public string key { get; set; } = "";

    [ProtoMember(2), DefaultValue("")]
    public string data { get; set; } = "";

    [ProtoMember(3)]
    public OperateType type { get; set; }

    [ProtoMember(4)]
    public DataType dataType { get; set; }
}
