using ProtoBuf;

namespace Protocol.common;

/// <summary>The envelope of every reply; it holds a reply record, compressed or not.</summary>
[ProtoContract]
public sealed class Response : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public bool isGzip { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public byte[] respData { get; set; } = [];
}
