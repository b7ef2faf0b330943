/// <summary>Provides the bonuses for owning gems; there are no sockets so far.</summary>
public sealed class SocketGemSystem(PropGrowthSystem propGrowthSystem)
    : PropBonusSystem(propGrowthSystem, GameConstants.PROP_TYPE_SOCKET_GEM);
