using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>The player-wide attributes, such as gold and experience gain.</summary>
public sealed class NonRoleProperty() : PropertiesBase(NON_COMBAT_ATTRIUTE_MIN, NON_COMBAT_ATTRIUTE_MAX, withCapacity: false);
