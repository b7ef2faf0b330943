namespace Game.Players;

/// <summary>What the player comes by, told to whoever spreads it.</summary>
public sealed class GoodNews : SingletonObject<GoodNews>
{
    /// <summary>Whether news run across the street, where nothing else should stand then.</summary>
    public Func<bool> IsOnScreen { get; set; } = static () => false;

    /// <summary>With the prop's id.</summary>
    public Signal<int> GotProp { get; } = new();

    public Signal<int> GotCommonItem { get; } = new();

    public Signal<int> GotRole { get; } = new();

    /// <summary>With the hero's id and new stars.</summary>
    public Signal<(int RoleID, int Stars)> RoleRose { get; } = new();
}
