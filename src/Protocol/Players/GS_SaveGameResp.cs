using ProtoBuf;

namespace Protocol.player;

/// <summary>Confirms a stored save.</summary>
[ProtoContract]
public sealed class GS_SaveGameResp : Extensible;
