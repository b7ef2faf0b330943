namespace Game.Events.PurchaseEvents;

/// <summary>A purchase event's packages, free or sold, each taken once and only after the one before it.</summary>
public sealed class MonsterStompPackageSubManager(PurchaseEvent owner)
{
    public MonsterStompPackage[] All =>
        [.. TableDatas.GetRows($"{owner.Terms.TablePrefix}chainOffer").Select(row => new MonsterStompPackage(row)).OrderBy(row => row.ID)];

    public MonsterStompPackage? Next => Array.Find(All, package => !CanBuyGiftPackage(package.ID));

    /// <summary>Whether a package has been taken in this run, so that it cannot be bought again.</summary>
    public bool CanBuyGiftPackage(int id) => owner.Record.Package.PackageIDs.Contains(id);

    /// <summary>Gives a free package, or sells another, if it is the next in the chain.</summary>
    public void Take(MonsterStompPackage package)
    {
        if (package.ID != Next?.ID || !owner.IsRunning)
        {
            return;
        }

        if (package.IsFree)
        {
            UICommonTools.ShowRewards(OnSendPackage(package.ID));
        }
        else
        {
            PayProxy.GetInstance().PayInReal(package.paymentID, () => UICommonTools.ShowRewards(OnSendPackage(package.ID)));
        }
    }

    /// <summary>Hands a package over, however often the store reports it, once.</summary>
    public DropResult OnSendPackage(int id)
    {
        if (CanBuyGiftPackage(id) || GetMonsterStompPackage(id) is not { } taken)
        {
            return new DropResult();
        }

        var reward = DropSystem.GetInstance().Drop(taken.RewardID, CurrencyObtainPass.商店);
        OnBuyGiftPackage(id);
        return reward;
    }

    private MonsterStompPackage? GetMonsterStompPackage(int id) => Array.Find(All, package => package.ID == id);

    private void OnBuyGiftPackage(int id)
    {
        owner.Record.Package.PackageIDs.Add(id);
        BIEventHelper.SendTreadEvent("TreadBuy", owner, ("buytype", id), ("progress", owner.LevelProgressProxy.CurrentLevelID));
    }
}
