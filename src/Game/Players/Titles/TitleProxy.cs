/*
 * Keeps one number per title id in the saved data, where 1 means taken and 0 or a missing id means
 * not taken.
 */
namespace Game.Players;

/// <summary>The store of the title awards taken.</summary>
public sealed class TitleProxy : ArchiveStore<TitleProxy, RTSTitleData>
{
    private const int Taken = 1;

    public bool IsTaken(int titleID) => Data.Award.GetValueOrDefault(titleID) == Taken;

    public void MarkTaken(int titleID) => Data.Award[titleID] = Taken;

    public override void OnFinished()
    {
        // Rows already saved are skipped, so a taken award keeps its 1.
        foreach (var row in TableDatas.GetRows(TitleTableDatas.TableName).Where(row => !Data.Award.ContainsKey(row.IntID)))
        {
            Data.Award.Add(row.IntID, 0);
        }
    }
}
