namespace Game.Events.PurchaseEvents;

/// <summary>A purchase event's packages, free or sold, each taken once and only after the one before it.</summary>
public sealed class ChainOffers(PurchaseEvent owner)
{
    public MonsterStompPackage[] All =>
        [.. TableDatas.GetRows($"{owner.Terms.TablePrefix}chainOffer").Select(row => new MonsterStompPackage(row)).OrderBy(row => row.ID)];

    public MonsterStompPackage? Next => Array.Find(All, package => !IsTaken(package.ID));

    public bool IsTaken(int id) => owner.Record.Package.PackageIDs.Contains(id);

    public void Take(MonsterStompPackage package)
    {
        if (package.ID != Next?.ID || !owner.IsRunning)
        {
            return;
        }

        if (package.IsFree)
        {
            OnSendPackage(package.ID);
        }
        else
        {
            PayProxy.GetInstance().PayInReal(package.paymentID, () => OnSendPackage(package.ID));
        }
    }

    /// <summary>Hands a package over, however often the store reports it, once.</summary>
    public void OnSendPackage(int id)
    {
        if (IsTaken(id) || Array.Find(All, package => package.ID == id) is not { } taken)
        {
            return;
        }

        owner.Record.Package.PackageIDs.Add(id);
        UICommonTools.ShowRewards(DropSystem.GetInstance().Drop(taken.RewardID, CurrencyObtainPass.商店));
        BIEventHelper.SendTreadEvent("TreadBuy", owner, ("buytype", id), ("progress", owner.Levels.CurrentLevelID));
    }
}
