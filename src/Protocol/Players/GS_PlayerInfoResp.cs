/*
 * Wraps one player summary, which stays null when the bytes lack the field.
 */
using ProtoBuf;

namespace Protocol.player;

/// <summary>A stored player summary.</summary>
[ProtoContract]
public sealed class GS_PlayerInfoResp : Extensible
{
    [ProtoMember(1)]
    public PlayerInfo? playerInfo { get; set; }
}
