using System.ComponentModel;
using ProtoBuf;

namespace com.archive.pb;

/// <summary>A batch of changes, and the root paths to read after them.</summary>
[ProtoContract]
public sealed class Request : ArchiveMessage<Request>
{
    [ProtoMember(1), DefaultValue("")]
    public string id { get; set; } = "";

    [ProtoMember(2)]
    public List<Row> row { get; } = [];

    /// <summary>How many replies in a row have reported a failure.</summary>
    [ProtoMember(3)]
    public long failCount { get; set; }
}
