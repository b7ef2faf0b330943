namespace Game.Battle;

/// <summary>What the strength of a special unit follows, in place of or besides its row.</summary>
public enum DynamicAttribute
{
    None = 0,

    /// <summary>Attack and HP follow the player's hero and the mode of the running activity.</summary>
    Activity = 2,

    /// <summary>All attributes come from the dungeon's own unit table, by difficulty and stage.</summary>
    Dungeon = 3,

    /// <summary>As <see cref="Activity"/>, but only the attack.</summary>
    ActivityAttack = 4,
}
