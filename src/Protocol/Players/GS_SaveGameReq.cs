/*
 * Carries a save as text with a level id; empty strings are not written, so a reader cannot tell
 * empty from absent.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Protocol.player;

/// <summary>Stores a save.</summary>
[ProtoContract]
public sealed class GS_SaveGameReq : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string levelId { get; set; } = "";

    [ProtoMember(2), DefaultValue("")]
    public string save { get; set; } = "";
}
