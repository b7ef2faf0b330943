namespace Game.Events.Sprint;

/// <summary>What a sprint counts. The number picks the type's columns in the sprint tables.</summary>
public enum SprintType
{
    None = 0,
    Equipment = 1,
    Partner = 2,
    Skill = 3,

    /// <summary>Relic dust spent.</summary>
    Remmant = 4,

    /// <summary>Trait points spent.</summary>
    Purchase = 5,

    /// <summary>The farthest main level won.</summary>
    Level = 6,

    /// <summary>Silver stars spent.</summary>
    Gem = 7,
}
