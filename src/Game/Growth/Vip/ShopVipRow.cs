namespace Game.Growth;

/// <summary>What a card sells, and the reward in it that is paid at once (0 for none).</summary>
[Table("shop_vip")]
public sealed record ShopVipRow(int ID, int ShopPackageID, int OneReward);
