/*
 * Keeps the number of dug soil cells in the region's saved dictionary and hands it to the unlock
 * condition, the player report and the task total. All of them read the same key, so renaming it
 * would start the count again from 0.
 */
namespace Game.Modes.Mining;

public static class MiningStatistics
{
    public const string SoilDugCountKey = "soil_dug_count";

    private static DictStorageHelper Store => MiningRegionProxy.GetInstance().dict;

    public static int GetSoilDugCount() => MiningRegionProxy.GetInstance().Data.Dict.IntDict.GetValueOrDefault(SoilDugCountKey);

    public static int GetInt(string key, int defaultValue) => Store.GetInt(key, defaultValue);

    public static void CountSoil() => Store.SetInt(SoilDugCountKey, GetSoilDugCount() + 1);

    [GameStep(GamePhase.Start, 32)]
    public static void OfferAsUnlockCondition() =>
        SystemManagement.GetInstance().SetProgressSource(SystemConditionType.MINING_COUNT, count => GetSoilDugCount() >= count);

    [GameStep(GamePhase.PlayerReport, 7)]
    private static void Report()
    {
        BISystem.Report("plots", GetInt(SoilDugCountKey, 0));
        // Here -1 means that no seed is stored.
        BISystem.Report("mining_mapid", GetInt("region_seed", -1));
    }

    [TaskTotal(TaskTypeEnum.NumOfDestroyMiningCell)]
    internal static int SoilDug(TaskTableData _) => GetSoilDugCount();
}
