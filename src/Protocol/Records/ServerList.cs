/*
 * Describes a single server despite its plural name; a list of servers needs one record for each.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Protocol.@struct;

/// <summary>One game server that is open to an account.</summary>
[ProtoContract]
public sealed class ServerList : Extensible
{
    [ProtoMember(1)]
    public int serverId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string serverName { get; set; } = "";

    [ProtoMember(3)]
    public int status { get; set; }

    [ProtoMember(4)]
    public int logined { get; set; }

    [ProtoMember(5)]
    public int tags { get; set; }

    /// <summary>
    /// A 32-bit float: compare it with 1.1f, for example, since the double 1.1 is not equal to it.
    /// </summary>
    [ProtoMember(6)]
    public float cVersion { get; set; }
}
