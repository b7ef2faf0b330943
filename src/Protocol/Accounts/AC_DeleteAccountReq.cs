/*
 * Writes loginServerAccountID even when it is empty, but userId only when it differs from its
 * empty default.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Protocol.account;

/// <summary>Deletes an account.</summary>
[ProtoContract]
public sealed class AC_DeleteAccountReq : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string loginServerAccountID { get; set; } = "";

    [ProtoMember(2), DefaultValue("")]
    public string userId { get; set; } = "";
}
