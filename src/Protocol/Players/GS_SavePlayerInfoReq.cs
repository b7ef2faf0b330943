/*
 * Wraps the player summary to store, null when the bytes lack the field.
 */
using ProtoBuf;

namespace Protocol.player;

/// <summary>Stores a player summary.</summary>
[ProtoContract]
public sealed class GS_SavePlayerInfoReq : Extensible
{
    [ProtoMember(1)]
    public PlayerInfo? playerInfo { get; set; }
}
