using ProtoBuf;

namespace Protocol.account;

/// <summary>Whether the account was deleted.</summary>
[ProtoContract]
public sealed class AC_DeleteAccountResp : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public bool result { get; set; }
}
