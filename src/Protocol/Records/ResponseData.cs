using System.ComponentModel;
using ProtoBuf;

namespace Protocol.@struct;

/// <summary>The reply record: a reply code and, on success, the serialized reply message.</summary>
[ProtoContract]
public sealed class ResponseData : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string respProto { get; set; } = "";

    [ProtoMember(2, IsRequired = true)]
    public int respCode { get; set; }

    [ProtoMember(3)]
    public byte[]? respData { get; set; }

    [ProtoMember(4)]
    public List<Push> pushes { get; } = [];

    [ProtoMember(5, IsRequired = true)]
    public long serverTime { get; set; }
}
