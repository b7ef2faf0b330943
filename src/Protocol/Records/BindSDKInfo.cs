using ProtoBuf;

namespace Protocol.@struct;

/// <summary>One platform identity bound to an account.</summary>
[ProtoContract]
public sealed class BindSDKInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int channelId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string sdkUid { get; set; } = "";
}
