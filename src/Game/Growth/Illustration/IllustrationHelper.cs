namespace Game.Growth;

/// <summary>The level rule of the book: an entry can rise to the level of its lowest prop.</summary>
public static class IllustrationHelper
{
    private const int Types = 3;

    private static EncyclopaediaCacheData Book => GameServer.GetInstance().TableCache.EcCacheData;

    public static int GetItemLevel(int itemID) => SystemsManager.GetInstance().PropGrowthSystem is var props && props.OwnOneProp(itemID)
        ? props.ProxyLogic.GetPropLevel(itemID)
        : 0;

    /// <summary>Whether a prop would let its entry rise once more after so many levels.</summary>
    public static bool IsItemEnable(int illustrationID, int itemID, int offset) =>
        EncyclopaediaProxy.GetInstance().GetLevel(illustrationID) + offset < GetItemLevel(itemID);

    public static bool CanIllustrationLevelUp(int illustrationId, int offset = 0) => Book.GetItemIdsInIllustration(illustrationId) is
    { Count: > 0 } items && !items.Exists((illustrationId, offset), static (item, at) => !IsItemEnable(at.illustrationId, item, at.offset));

    /// <summary>How many levels the entry can rise at once.</summary>
    public static int CanIllustrationMultipleLevelUp(int id)
    {
        var levels = 0;
        while (CanIllustrationLevelUp(id, levels))
        {
            levels++;
        }

        return levels;
    }

    /// <summary>Whether the entry has risen as far as the top level of its props lets it.</summary>
    public static bool IsAtTop(int id) => Book.GetItemIdsInIllustration(id).Exists(
        EncyclopaediaProxy.GetInstance().GetLevel(id), static (item, level) => level >= GetMaxLevel(item));

    public static bool IsAllLevelZeroInIllustration(int illustrationId) =>
        Book.GetItemIdsInIllustration(illustrationId).All(item => GetItemLevel(item) == 0);

    public static bool HasEnableLevelUpIllustration(int type) =>
        Book.GetIllustrationIdsInType(type).Exists(static id => CanIllustrationLevelUp(id));

    public static bool HasEnableLevelUpIllustration()
    {
        for (var type = 1; type <= Types; type++)
        {
            if (HasEnableLevelUpIllustration(type))
            {
                return true;
            }
        }

        return false;
    }

    private static int GetMaxLevel(int itemID) =>
        SystemsManager.GetInstance().PropGrowthSystem.tableDatas.GetPropTableData(itemID)?.maxLevel ?? int.MaxValue;
}
