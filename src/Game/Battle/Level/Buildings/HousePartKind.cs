namespace Game.Battle;

public enum HousePartKind
{
    /// <summary>A row of rooms.</summary>
    Storey,

    /// <summary>One solid piece without rooms, whose sails, signs and hands go on moving.</summary>
    Roof,

    /// <summary>Hangs in front of the storey named before it and carries nothing, as an awning does.</summary>
    Trim,
}
