using System.ComponentModel;
using ProtoBuf;

namespace com.archive.pb;

/// <summary>The answer to one request, or an event from the server.</summary>
[ProtoContract]
public sealed class Response : ArchiveMessage<Response>
{
    /// <summary>The <see cref="code"/> of a success; any other is a failure.</summary>
    public const string Success = "0";

    [ProtoMember(1), DefaultValue("")]
    public string id { get; set; } = "";

    [ProtoMember(2), DefaultValue(OperateType.SAVE)]
    public OperateType type { get; set; } = OperateType.SAVE;

    [ProtoMember(3), DefaultValue("")]
    public string code { get; set; } = "";

    /// <summary>For a read, a JSON object with the values found, by root path.</summary>
    [ProtoMember(4), DefaultValue("")]
    public string data { get; set; } = "";

    [ProtoMember(6)]
    public List<Row> row { get; } = [];
}
