namespace Game.Meta;

/// <summary>The starter package, until it is bought or its hero has come by himself.</summary>
public sealed class UIFirstPurchaseEntryView : EntranceEntry
{
    protected override string SystemOpenID =>
        Rows<ShopPackage>.Find(ShopSystem.FirstPurchaseGift_GoodsID)?.OnSystemOpen ?? base.SystemOpenID;

    protected override bool IsAvailable => !ShopProxy.GetInstance().IsAlreadyCollectFirstPurchaseGift()
        && ShopSystem.GetInstance().CheckPackage(ShopSystem.FirstPurchaseGift_GoodsID) == OnOffShelfStatus.OnShelf;
}
