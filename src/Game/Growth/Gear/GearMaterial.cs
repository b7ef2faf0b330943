namespace Game.Growth;

/// <summary>A price in things of the bag, as the skins of wings and god weapons ask it.</summary>
public readonly record struct GearMaterial(int ItemID, int Count)
{
    public const string TableName = "common_item";

    public int Owned => BackpackProxy.GetInstance().GetCommonItemNumer(ItemID);

    public bool IsAffordable => Owned >= Count;

    public RewardLook Look => RewardLook.Of(new DropResultItem(DropContentItemType.CommonItem, ItemID, 0));

    /// <summary>Takes the things out of the bag, or tells the player where to find more.</summary>
    public bool TryPay()
    {
        if (IsAffordable)
        {
            return BackpackProxy.GetInstance().ConsumeCommonItem(ItemID, Count);
        }

        if (TableDatas.GetRow(TableName, ItemID).Int("Access") is > 0 and var ways)
        {
            UILackView.Show(ways);
        }
        else
        {
            UICommonTools.ShowTips("common_item获取途径");
        }

        return false;
    }
}
