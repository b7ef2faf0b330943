namespace Game.Meta;

/// <summary>
/// The kind of a table-driven activity; it decides the red point. Those of the activity centre and those that are only a level have none.
/// </summary>
public enum ActivityType
{
    DAY7TASK = 1,

    /// <summary>The skyline trial; permanent.</summary>
    BATTLE = 2,

    /// <summary>The growth journal.</summary>
    AKU = 3,
    NEWPASS = 4,
    CRAZY_PARTY = 5,
    WEEKLY = 6,

    /// <summary>The tower; permanent.</summary>
    TOTER = 8,
    COPY_PARTY = 9,
    FISH_PARTY = 10,
}
