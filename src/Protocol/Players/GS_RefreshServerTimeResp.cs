/*
 * Carries the server time, written even when 0, and a client version, which is left out when 0.
 */
using ProtoBuf;

namespace Protocol.player;

/// <summary>The server's clock.</summary>
[ProtoContract]
public sealed class GS_RefreshServerTimeResp : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long serverTime { get; set; }

    [ProtoMember(2)]
    public int clientVersion { get; set; }
}
