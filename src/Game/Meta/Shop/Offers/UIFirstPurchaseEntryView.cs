namespace Game.Meta;

/// <summary>The starter package, until it is bought.</summary>
public sealed class UIFirstPurchaseEntryView : EntranceEntry
{
    protected override string SystemOpenID =>
        Rows<ShopPackage>.Find(ShopSystem.FirstPurchaseGift_GoodsID)?.OnSystemOpen ?? base.SystemOpenID;

    protected override bool IsAvailable => !ShopProxy.GetInstance().IsAlreadyCollectFirstPurchaseGift();
}
