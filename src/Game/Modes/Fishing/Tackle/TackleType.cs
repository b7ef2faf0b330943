/*
 * Numbers the tackle types from 1 without gaps, as position lookups need.
 */
namespace Game.Modes.Fishing;

public enum TackleType
{
    Rod = 1,
    Hook,
    Line,
    Bobber,
    Boat,
}
