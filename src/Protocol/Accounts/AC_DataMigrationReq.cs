/*
 * Sends the player's identifiers, a server and a type, each written even at its default.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Protocol.account;

/// <summary>Asks to move a player between servers.</summary>
[ProtoContract]
public sealed class AC_DataMigrationReq : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string sdkUid { get; set; } = "";

    [ProtoMember(2, IsRequired = true)]
    public int serverId { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public string userId { get; set; } = "";

    [ProtoMember(4, IsRequired = true)]
    public string token { get; set; } = "";

    [ProtoMember(5, IsRequired = true)]
    public int type { get; set; }

    /// <summary>
    /// An empty code is left out of the message; the initializer matches DefaultValue, so a missing
    /// one reads back as empty.
    /// </summary>
    [ProtoMember(6), DefaultValue("")]
    public string code { get; set; } = "";
}
