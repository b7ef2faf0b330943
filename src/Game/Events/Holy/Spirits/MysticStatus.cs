namespace Game.Events.Holy;

/// <summary>How far a spirit has come; it names the step that its pieces buy next.</summary>
public enum MysticStatus
{
    NotComposed,
    Growing,

    /// <summary>At the last level of its star, with stars left.</summary>
    FullLevel,
    FullyGrown,
}
