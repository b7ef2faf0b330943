namespace Game.Battle;

/// <summary>The player-wide attributes that level play and rewards read.</summary>
public static class LevelBonuses
{
    /// <summary>The seconds that are added to every time limit.</summary>
    public static float ExtraSeconds => Attributes?[GameConstants.NON_COMBAT_ATTRIBUTE_COMBAT_TIME_MODIFY].Number ?? 0;

    private static NonRoleProperty? Attributes => Player.GetInstance().NonCombatProperty;

    /// <summary>A factor on gains; 1 until the player's attributes exist.</summary>
    public static OperationData Of(int attributeID) => Attributes?[attributeID] ?? OperationData.One;
}
