using ProtoBuf;

namespace Protocol.@struct;

/// <summary>A message that the server sends along with a reply.</summary>
[ProtoContract]
public sealed class Push : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string pushProto { get; set; } = "";

    [ProtoMember(2, IsRequired = true)]
    public byte[] pushData { get; set; } = [];
}
