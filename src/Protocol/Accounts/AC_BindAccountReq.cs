/*
 * Carries a platform identity, an account ID and the two flags that choose the action in one
 * message. Every member is IsRequired, so protobuf-net writes zeros, false and empty strings
 * instead of leaving them out.
 */
using ProtoBuf;

namespace Protocol.account;

/// <summary>Binds, force-binds or unbinds a platform identity.</summary>
[ProtoContract]
public sealed class AC_BindAccountReq : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int appid { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int channel { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public string sdkUid { get; set; } = "";

    [ProtoMember(4, IsRequired = true)]
    public string token { get; set; } = "";

    [ProtoMember(5, IsRequired = true)]
    public bool forceBind { get; set; }

    [ProtoMember(6, IsRequired = true)]
    public string accountID { get; set; } = "";

    [ProtoMember(7, IsRequired = true)]
    public bool unBind { get; set; }
}
