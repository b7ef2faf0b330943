/*
 * Holds the player summary that GS_PlayerInfoResp returns and GS_SavePlayerInfoReq stores. Fields
 * at 0, false or empty are left out of the bytes, so a reader cannot tell a balance of 0 from one
 * that was not sent.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Protocol.@struct;

/// <summary>The player summary of the player messages; not the snapshot that PvP fights use.</summary>
[ProtoContract]
public sealed class PlayerInfo : Extensible
{
    [ProtoMember(1)]
    public int level { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string name { get; set; } = "";

    [ProtoMember(3)]
    public long createTime { get; set; }

    [ProtoMember(4)]
    public long potion { get; set; }

    [ProtoMember(5)]
    public long diamond { get; set; }

    [ProtoMember(6), DefaultValue("")]
    public string levelId { get; set; } = "";

    /// <summary>
    /// The save travels as text inside the summary, as it does in GS_SaveGameReq.
    /// </summary>
    [ProtoMember(7), DefaultValue("")]
    public string save { get; set; } = "";

    [ProtoMember(8)]
    public bool migrate { get; set; }

    [ProtoMember(9)]
    public long serverTime { get; set; }

    [ProtoMember(10), DefaultValue("")]
    public string gmTool { get; set; } = "";
}
