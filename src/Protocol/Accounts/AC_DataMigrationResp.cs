/*
 * Carries result and type even when they are 0, but leaves code out of the message when it is
 * empty.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Protocol.account;

/// <summary>The outcome of a move between servers.</summary>
[ProtoContract]
public sealed class AC_DataMigrationResp : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int result { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int type { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string code { get; set; } = "";
}
