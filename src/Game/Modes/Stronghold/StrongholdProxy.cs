/*
 * Brings the saved altars into line with the table and hands them to the runtime. OnFinished drops
 * records whose row is gone and adds one for each row without a record. Init builds the live
 * altars from the records present at that moment, so one added later gets no live altar.
 */
namespace Game.Modes.Stronghold;

/// <summary>Keeps a record for each altar of the table.</summary>
public sealed class StrongholdProxy : ArchiveStore<StrongholdProxy, RTSStronghold>
{
    /// <summary>There is one from the login on.</summary>
    public StrongholdRuntime runtime { get; private set; } = null!;

    public static RTSStrongholdEntity CreateDefaultEntity(int id)
    {
        var now = TimeHelper.GetTimeStamp(true);
        var entity = new RTSStrongholdEntity { Id = id, Level = 1 };
        (entity.Element.Name, entity.Element.ValidFrom, entity.Element.ValidTo) = (TimeBoundAggregator.Element, now, now);
        entity.Coin.OutputTimestamp = now;
        return entity;
    }

    public override void OnFinished()
    {
        // ToList lets the loop remove from the list that the query reads.
        foreach (var gone in Data.Entities.Where(record => Rows<AltarRow>.Find(record.Id) == null).ToList())
        {
            Data.Entities.Remove(gone);
        }

        foreach (var row in Rows<AltarRow>.All.Where(row => Data.Entities.All(record => record.Id != row.ID)))
        {
            Data.Entities.Add(CreateDefaultEntity(row.ID));
        }
    }

    [GameStep(GamePhase.StartUp, 22)]
    public void Init() => runtime = new StrongholdRuntime(Data);
}
