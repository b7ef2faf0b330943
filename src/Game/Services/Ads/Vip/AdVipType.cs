/*
 * Tells whether a membership runs out; stored as a number in Data.VipType.
 */
namespace Game.Services;

public enum AdVipType
{
    TimeLimited = 1,
    Forever = 2,
}
