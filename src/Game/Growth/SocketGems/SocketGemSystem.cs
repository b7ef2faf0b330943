/// <summary>Provides the bonuses of socket gems; there are none so far.</summary>
public sealed class SocketGemSystem() : BaseSystem(SystemType_AttributeRelated.SocketGemSystem);
