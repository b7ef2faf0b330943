using ProtoBuf;

namespace Protocol.common;

/// <summary>The envelope of every message posted to the account or chat server.</summary>
[ProtoContract]
public sealed class Request : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string reqProto { get; set; } = "";

    [ProtoMember(2, IsRequired = true)]
    public byte[] reqData { get; set; } = [];

    [ProtoMember(3, IsRequired = true)]
    public string uid { get; set; } = "";

    [ProtoMember(4, IsRequired = true)]
    public string token { get; set; } = "";
}
