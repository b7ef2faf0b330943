/*
 * Saves which task each chain is at, with -1 for a chain that has none yet; ManorTaskSystem writes
 * it on every move and clears it after deactivating the tasks.
 */
namespace Game.Modes.Manor;

/// <summary>The task that each of the manor's chains is at.</summary>
public sealed class ManorTaskProxy : ArchiveStore<ManorTaskProxy, RTSManorTaskData>
{
    private const int None = -1;

    public int GetChainCurrentTaskID(int chainID) => Data.CurrentChainTaskIDDic.GetValueOrDefault(chainID, None);

    public void SetChainCurrentTaskID(int chainID, int taskID) => Data.CurrentChainTaskIDDic[chainID] = taskID;

    public void ResetStorage()
    {
        Data.CurrentChainTaskIDDic.Clear();
        Data.CollectedManorLevelAwardIDs.Clear();
        Data.ManorLevel = 1;
    }
}
