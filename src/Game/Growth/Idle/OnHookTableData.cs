using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>What idling on one level yields.</summary>
/// <param name="peculiarityCountPer10Min">Won by one roll in every ten minutes, with the chance in percent that follows.</param>
/// <param name="dropTrueID">Rolled once a minute; 0 for none.</param>
/// <param name="DropTime">Seconds between the drops of <paramref name="DropTrueIDNew"/>, by position.</param>
[Table(OnHookSystemData.TableName)]
public sealed record OnHookTableData(
    [Field("ID")] int dropID,
    float Gold,
    int Gold_power,
    [Field("Characteristic")] int peculiarityCountPer10Min,
    [Field("Probability")] int dropPeculiarityPossibility,
    int dropTrueID,
    int[] DropTime,
    int[] DropTrueIDNew)
{
    private const int MinutesPerPeculiarityRoll = 10;

    public OperationData dropGoldCountPerMin => OperationData.Create(Gold, Gold_power);

    public IEnumerable<(int Interval, int DropID)> interval2DropTrueID => DropTime.Zip(DropTrueIDNew).Where(pair => pair.First > 0);

    /// <summary>Adds the yield of the whole minutes of a span to a pot.</summary>
    public void Roll(IdlePot pot, long seconds, OperationData goldFactor)
    {
        var minutes = seconds / TimeHelper.SecondsPerMinute;
        pot.Gold += dropGoldCountPerMin * goldFactor * minutes;
        pot.Peculiarity += GetRandomPeculiarityCount(minutes / MinutesPerPeculiarityRoll);
        for (var minute = 0; minute < minutes && dropTrueID != 0; minute++)
        {
            foreach (var item in GetRamdomDropAward(dropTrueID))
            {
                pot.AddPropAward(item.ID, CountOf(item));
            }
        }

        foreach (var (interval, intervalDrop) in interval2DropTrueID)
        {
            // Every whole interval drops for sure; each remaining minute has the chance that keeps short spans at the same pace.
            for (var minute = 0; minute < minutes; minute++)
            {
                if (minute < seconds / interval || Rng.Chance((float)TimeHelper.SecondsPerMinute / interval))
                {
                    AddIntervalDrop(pot, intervalDrop);
                }
            }
        }
    }

    private static IEnumerable<DropResultItem> GetRamdomDropAward(int id) =>
        DropSystem.GetInstance().GetDropResult(id).Items
            .Where(item => item.Type is DropContentItemType.Currency or DropContentItemType.Item);

    private static long CountOf(DropResultItem item) =>
        item.IsOperationCount ? long.CreateSaturating(Math.Round(item.OperationCount.ToDouble())) : item.Count;

    private static void AddIntervalDrop(IdlePot pot, int id)
    {
        foreach (var item in GetRamdomDropAward(id))
        {
            switch (item)
            {
                case { Type: DropContentItemType.Currency, ID: CURRENCY_TYPE_GOLD }:
                    pot.Gold += item.Amount;
                    break;
                case { Type: DropContentItemType.Currency, ID: CURRENCY_TYPE_PECULIARITY }:
                    pot.Peculiarity += CountOf(item);
                    break;
                default:
                    pot.AddPropAward(item.ID, CountOf(item));
                    break;
            }
        }
    }

    private long GetRandomPeculiarityCount(long rolls) =>
        (long)peculiarityCountPer10Min * Enumerable.Range(0, (int)rolls).Count(_ => Rng.Range(0, 100) < dropPeculiarityPossibility);
}
