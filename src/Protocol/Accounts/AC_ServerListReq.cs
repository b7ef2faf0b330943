/*
 * Sends the app, its version and a platform identity, all written even at their defaults. Only
 * campaign is optional: when empty it takes no space in the message, and the reader keeps the
 * initial empty text.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Protocol.account;

/// <summary>Trades a platform identity for an account and its game servers.</summary>
[ProtoContract]
public sealed class AC_ServerListReq : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int appid { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string appVersion { get; set; } = "";

    [ProtoMember(3, IsRequired = true)]
    public int sdkChannel { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public string sdkUid { get; set; } = "";

    [ProtoMember(5, IsRequired = true)]
    public string token { get; set; } = "";

    [ProtoMember(6), DefaultValue("")]
    public string campaign { get; set; } = "";
}
