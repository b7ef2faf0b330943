/*
 * Hands out the first-purchase gift once, guided by two player flags: one for having earned it and
 * one for having received it.
 */
namespace Game.Meta;

/// <summary>The free gift that any first purchase at the store earns.</summary>
public static class FirstRechargeGift
{
    public static int DropID => ShopSystem.GetInstance().FirstPurchaseGift_GoodsID_New;

    public static bool IsEarned => Player.GetInstance().GetPlayerFlag(Player.PLAYER_FLAG_FIRST_RECHARGE_FLAG);

    public static bool IsClaimed => Player.GetInstance().GetPlayerFlag(Player.PLAYER_FLAG_FIRST_RECHARGE_RECEIVE_FLAG);

    public static void Claim()
    {
        if (!IsEarned || IsClaimed)
        {
            return;
        }

        // Set before the drop, so that a repeated Claim stops at the check above. The save comes
        // last and so follows both the flag and the goods.
        Player.GetInstance().SetPlayerFlag(Player.PLAYER_FLAG_FIRST_RECHARGE_RECEIVE_FLAG, true);
        UICommonTools.ShowRewards(DropSystem.GetInstance().Drop(DropID, CurrencyObtainPass.首充));
        MSG_FIRST_RECHARGE_STATE_CHANGE.Post();
        RTSManager.GetInstance().SaveToServer();
    }
}
