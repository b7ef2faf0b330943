/*
 * Carries a user id and a token; both fields are written even when 0 or empty.
 */
using ProtoBuf;

namespace Protocol.player;

/// <summary>Enters a game server.</summary>
[ProtoContract]
public sealed class GS_EnterGameReq : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long userId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string token { get; set; } = "";
}
