/*
 * Tells CheckInRow how to read Parameter and Num; a value besides Item, Role and Drop is paid as
 * currency.
 */
namespace Game.Growth;

public enum UICheckInType
{
    Item = 1,
    Role = 2,
    Currency = 3,
    Drop = 997,
}
