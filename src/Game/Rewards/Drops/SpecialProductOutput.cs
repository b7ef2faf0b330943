namespace Game.Rewards;

/// <summary>Grants special products: key chains open into further drops, buffs start, and pools are drawn from.</summary>
public sealed class SpecialProductOutput
{
    private const string TableName = "shop_specialproducts";

    public void Grant(DropGrant grant)
    {
        MSG_DROP_SPECIAL_PRODUCTS.Post(grant.Item, grant.Source);
        if (TableDatas.GetRow(TableName, grant.Item.ID) is not { Vaild: true } row)
        {
            return;
        }

        var target = row.Int("Parameter1");
        switch ((SpecialProductType)row.Int("SpecialProductType"))
        {
            case SpecialProductType.KeyChain:
                OpenKeyChain(grant, target, rolls: 1);
                break;
            case SpecialProductType.MultiKeyChain:
                OpenKeyChain(grant, target, Math.Max(0, row.Int("Parameter2")));
                break;
            case SpecialProductType.GlobalBuff or SpecialProductType.GlobalBuffExtra:
                GlobalBuffProxy.GetInstance().AddBuff(target);
                break;
            case SpecialProductType.Pool:
                SummonFromPool(grant, target);
                break;
        }
    }

    private static void OpenKeyChain(DropGrant grant, int dropID, int rolls)
    {
        var inner = DropSystemHelper.DropGroup(Enumerable.Repeat(dropID, rolls), CurrencyObtainPass.商店, grant.Source);

        // The roulettes show their winnings themselves.
        if (grant.Pass is CurrencyObtainPass.怪兽踩踏 or CurrencyObtainPass.RiRe)
        {
            MSG_DROP_ITEM_UPDATE.Post(grant.Item, inner);
            return;
        }

        UICommonTools.ShowRewards(inner);
    }

    private static void SummonFromPool(DropGrant grant, int poolID)
    {
        var summoned = new DropResult();
        for (long i = 0; i < grant.Item.Count; i++)
        {
            summoned.Items.AddRange(GachaRoleCardSystem.GetInstance().SummonLog(poolID, grant.Pass, grant.Source).Items);
        }

        grant.Item.Items = DropSystemHelper.CreateResultByMergeSimilarItems(summoned).Items;
    }
}
