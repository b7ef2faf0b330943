namespace Game.Modes.Dungeons;

/// <summary>How the levels of a dungeon are chosen.</summary>
public enum DungeonChoice
{
    None,

    /// <summary>Level by level, each with its own reward.</summary>
    Common,

    /// <summary>One level, whose record counts.</summary>
    Rocket,

    /// <summary>Level by level, with a team and a ring at the end.</summary>
    Assault,
}
