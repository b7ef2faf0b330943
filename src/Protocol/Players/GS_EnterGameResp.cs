using ProtoBuf;

namespace Protocol.player;

/// <summary>A game server's answer to an entering player.</summary>
[ProtoContract]
public sealed class GS_EnterGameResp : Extensible
{
    [ProtoMember(1)]
    public bool isLoadServer { get; set; }

    [ProtoMember(2)]
    public long serverTime { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public string userConfig { get; set; } = "";
}
