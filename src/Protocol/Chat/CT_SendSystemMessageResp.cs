using ProtoBuf;

namespace Protocol.chat;

/// <summary>Confirms a system message.</summary>
[ProtoContract]
public sealed class CT_SendSystemMessageResp : Extensible;
