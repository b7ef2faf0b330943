namespace Game.Modes.Stronghold;

/// <summary>The stronghold's altars. They produce wherever the player is, and catch up at login.</summary>
public sealed class StrongholdProxy : ArchiveStore<StrongholdProxy, RTSStronghold>
{
    private const long TickMilliseconds = 500;

    public List<StrongholdEntity> Altars { get; private set; } = [];

    public bool ShowRedPoint() =>
        Altars.Exists(static altar => altar.Record.Unlocked && altar.IsFull) || Altars is [{ HaveTroop: false }, ..];

    public StrongholdEntity? GetTroopEntity(int roleID) => Altars.Find(altar => altar.HaveTroop && altar.Record.Troop == roleID);

    public void CheckUnlock()
    {
        foreach (var altar in Altars.Where(altar => !altar.Record.Unlocked && SystemManagement.IsSystemOpen(altar.Row.SystemopenID)))
        {
            altar.Record.Unlocked = true;
        }
    }

    /// <summary>Recalls a hero from wherever it serves, or else posts it on the altar.</summary>
    public void EquipOrRecall(StrongholdEntity altar, int roleID)
    {
        if (GetTroopEntity(roleID) is { } served)
        {
            served.Record.Troop = 0;
        }
        else if (RoleProxy.GetInstance().IsOwnThisRole(roleID))
        {
            altar.Record.Troop = roleID;
        }
    }

    /// <summary>Grants what the altars hold, and answers it.</summary>
    public DropResult Collect(IEnumerable<StrongholdEntity> altars)
    {
        var result = new DropResult();
        foreach (var same in altars.Where(altar => altar.Stored.GreaterThanZero).GroupBy(altar => altar.Row.CurrencyID))
        {
            var amount = same.Aggregate(OperationData.Zero, (sum, altar) => sum + altar.Coin.Collect());
            CoinProxy.GetInstance().Gain(same.Key, amount, CurrencyObtainPass.部落);
            result.Items.Add(new DropResultItem(DropContentItemType.Currency, same.Key, amount));
        }

        return result;
    }

    public override void OnFinished()
    {
        foreach (var gone in Data.Entities.Where(record => Rows<AltarRow>.Find(record.Id) == null).ToList())
        {
            Data.Entities.Remove(gone);
        }

        foreach (var row in Rows<AltarRow>.All.Where(row => Data.Entities.All(record => record.Id != row.ID)))
        {
            var record = new RTSStrongholdEntity { Id = row.ID };
            record.Coin.OutputTimestamp = TimeHelper.GetTimeStamp(true);
            Data.Entities.Add(record);
        }

        Altars = [.. Data.Entities.Select(record => new StrongholdEntity(record))];
    }

    [GameStep(GamePhase.StartUp, 22)]
    public void Init()
    {
        CatchUp();
        SingletonManager.UserScope.Every(TickMilliseconds, CatchUp);
    }

    private void CatchUp()
    {
        var now = TimeHelper.GetTimeStamp(true);
        foreach (var altar in Altars)
        {
            if (WrongClock.HoldsUp(altar.Record.Coin.OutputTimestamp / TimeHelper.MillisecondsPerSecond))
            {
                altar.Record.Coin.OutputTimestamp = now;
            }

            altar.SetCurrentTime(now);
        }
    }
}
