namespace Game.Battle;

public enum ElementType
{
    Bearing = 0,
    Foundation = 1,
    Roof = 2,

    /// <summary>Only hangs on the front, and has no weight until it comes off.</summary>
    Trim = 3,
}
