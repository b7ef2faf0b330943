/*
 * Writes the account and server even at their defaults; appVersion is left out when empty and then
 * reads back as empty.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Protocol.account;

/// <summary>Logs an account in to one game server.</summary>
[ProtoContract]
public sealed class AC_LoginAccountReq : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string loginServerAccountID { get; set; } = "";

    [ProtoMember(2, IsRequired = true)]
    public int serverId { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string appVersion { get; set; } = "";
}
