/*
 * Picks where an entrance's button goes: a side column or the menu.
 */
namespace Game.Home;

public enum EntranceColumn
{
    Left,
    Right,
    Menu,
}
