namespace Game.Events.Sheep;

/// <summary>Finds one's way on the ladder of the scheduled activity, whose levels count from 1.</summary>
public static class UISheepHelper
{
    private static SheepLevelSelectProxy Store => SheepLevelSelectProxy.GetInstance();

    public static int GetCurrentLevel() => Math.Min(Store.Data.CompletedLevel + 1, Store.RuntimeData.MaxLevel);

    public static bool IsValidLevel(int level) => level >= 1 && level <= Store.RuntimeData.MaxLevel;

    public static bool IsSaveLevel(int level) => RowOf(level).SavingPoint == 1;

    /// <summary>The last save point below a level, or the first level.</summary>
    public static int GetPreSaveLevel(int level) => Enumerable.Range(1, level - 1).LastOrDefault(IsSaveLevel, 1);

    public static SheepReward RowOf(int level) => Rows<SheepReward>.Get(Store.RuntimeData.GetLevelID(level));
}
