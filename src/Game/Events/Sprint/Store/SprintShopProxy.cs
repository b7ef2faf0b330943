namespace Game.Events.Sprint;

/// <summary>The sprint shop, which outlasts the sprints.</summary>
public sealed class SprintShopProxy : ArchiveStore<SprintShopProxy, RTSSprintShopData>
{
    public static IEnumerable<SprintShelvesInfo> Shelves => Rows<SprintShelvesInfo>.All
        .Where(shelf => LevelHelper.GetInstance().MaxEpisodeIDOfMainType >= shelf.ShowCondition).OrderBy(shelf => shelf.ShelvesNum);

    /// <summary>The first ware not yet bought; a ladder that is sold out stays on its last.</summary>
    public SprintWareInfo WareOn(SprintShelvesInfo shelf) =>
        Rows<SprintWareInfo>.Get(shelf.WareIDs.FirstOrDefault(id => !Data.WareIds.Contains(id), shelf.WareIDs[^1]));

    public bool IsSoldOut(SprintShelvesInfo shelf) =>
        shelf.Type != SprintShelvesInfo.Endless && (shelf.Type != SprintShelvesInfo.Ladder || shelf.WareIDs.All(Data.WareIds.Contains));

    /// <summary>What was bought; null when the shelf is sold out or the price cannot be paid.</summary>
    public DropResult? BuyWare(SprintShelvesInfo shelf)
    {
        var (ware, wallet) = (WareOn(shelf), CoinProxy.GetInstance());
        var balance = wallet.GetNumber(ware.PaymentType);
        if (IsSoldOut(shelf) || !wallet.TrySpend(ware.PaymentType, ware.Price, CurrencyObtainPass.活动_商店))
        {
            return null;
        }

        if (shelf.Type == SprintShelvesInfo.Ladder)
        {
            Data.WareIds.Add(ware.ID);
            Data.RandomWareIds[shelf.ShelvesNum] = WareOn(shelf).ID;
        }

        BIEventHelper.SendSprintShop(ware, balance);
        return DropSystem.GetInstance().Drop(ware.WareItemID, CurrencyObtainPass.冲刺活动);
    }
}
