/*
 * Numbers the steps and entry types that the fishing analytics events send as plain integers.
 */
namespace Game.Core;

public static partial class BIEventEnum
{
    public enum eEnterFishPondType
    {
        FromSlimeScene = 1,
        FromSwitchFishPond,
    }

    public enum eFishShopStep
    {
        EnterFishShop = 1,
        BuySomething,
    }
}
