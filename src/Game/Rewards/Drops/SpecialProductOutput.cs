/*
 * Announces a special product, finds its row and acts on the row's type: bags roll further drops,
 * buffs go to the buff proxy, and pools go through the replaceable Draw. The contents of a bag are
 * granted by nested Drop calls, then either shown at once or posted as the bag's replacement.
 */
namespace Game.Rewards;

/// <summary>Grants special products: bags open into further drops, buffs start, and pools are drawn from.</summary>
public sealed class SpecialProductOutput
{
    /// <summary>Draws once from a pool and grants what comes out.</summary>
    public Func<int, CurrencyObtainPass, DropFlag, DropResult> Draw { get; set; } = static (_, _, _) => new DropResult();

    public void Grant(DropGrant grant)
    {
        MSG_DROP_SPECIAL_PRODUCTS.Post(grant.Item, grant.Source);
        if (Rows<SpecialProductsTableData>.Find(grant.Item.ID) is not { } product)
        {
            return;
        }

        switch (product.type)
        {
            case SpecialProductsType.DroppedBag:
                OpenBag(grant, product.Target, rolls: 1);
                break;
            case SpecialProductsType.MultiDroppedBag:
                // Enumerable.Repeat throws on a negative count, so a negative parameter becomes
                // zero rolls.
                OpenBag(grant, product.Target, Math.Max(0, product.parameter2));
                break;
            case SpecialProductsType.SpecialBuff or SpecialProductsType.SpecialBuffWithDropID:
                GlobalBuffProxy.GetInstance().AddBuff(product.Target);
                break;
            case SpecialProductsType.MultiDropPool:
                SummonFromPool(grant, product.Target);
                break;
        }
    }

    private static void OpenBag(DropGrant grant, int dropID, int rolls)
    {
        var inner = DropSystemHelper.DropGroup(Enumerable.Repeat(dropID, rolls), CurrencyObtainPass.商店, grant.Source);

        // The roulettes show their winnings themselves.
        if (grant.Pass is CurrencyObtainPass.怪兽踩踏 or CurrencyObtainPass.RiRe)
        {
            // Comes after the nested drops, which put the outer call's replacement list back when
            // they end. With no Drop running, UpdateDropResult ignores it.
            MSG_DROP_ITEM_UPDATE.Post(grant.Item, inner);
            return;
        }

        UICommonTools.ShowRewards(inner);
    }

    private void SummonFromPool(DropGrant grant, int poolID)
    {
        var summoned = new DropResult();
        for (long i = 0; i < grant.Item.Count; i++)
        {
            summoned.Items.AddRange(Draw(poolID, grant.Pass, grant.Source).Items);
        }

        // A new list is assigned because a copied reward shares its old one with its source. Draws
        // of 2 and 3 of the same kind and id become one entry of 5.
        grant.Item.Items = DropSystemHelper.CreateResultByMergeSimilarItems(summoned).Items;
    }
}
