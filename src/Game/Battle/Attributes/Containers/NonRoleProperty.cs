namespace Game.Battle;

/// <summary>The player-wide attributes, such as gold and experience gain.</summary>
public sealed class NonRoleProperty() : PropertiesBase(withCapacity: false);
