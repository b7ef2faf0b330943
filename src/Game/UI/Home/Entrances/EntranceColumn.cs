/// <summary>
/// Lists the places that an EntranceRow can choose for its entry.
/// </summary>
public enum EntranceColumn
{
    Left,
    Right,
    Menu,
}
