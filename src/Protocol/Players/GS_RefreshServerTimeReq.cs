using ProtoBuf;

namespace Protocol.player;

/// <summary>Asks for the server's clock.</summary>
[ProtoContract]
public sealed class GS_RefreshServerTimeReq : Extensible;
