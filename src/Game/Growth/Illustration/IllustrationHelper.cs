namespace Game.Growth;

/// <summary>The level rule of the book: an entry can rise to the level of its lowest prop.</summary>
public static class IllustrationHelper
{
    private const int AnyType = 0;

    public static int GetItemLevel(int itemID) => SystemsManager.GetInstance().PropGrowthSystem is var props && props.OwnOneProp(itemID)
        ? props.ProxyLogic.GetPropLevel(itemID)
        : 0;

    public static int CanIllustrationMultipleLevelUp(IllustrationTableData entry) =>
        entry.Items.Length == 0 ? 0 : Math.Max(0, entry.Items.Min(GetItemLevel) - EncyclopaediaProxy.GetInstance().GetLevel(entry.Id));

    public static bool CanIllustrationLevelUp(IllustrationTableData entry) => entry.Items.Length > 0
        && !entry.Items.Exists(EncyclopaediaProxy.GetInstance().GetLevel(entry.Id), static (item, level) => GetItemLevel(item) <= level);

    public static bool IsAllLevelZeroInIllustration(IllustrationTableData entry) => entry.Items.All(id => GetItemLevel(id) == 0);

    public static bool HasEnableLevelUpIllustration(int type = AnyType) => Rows<IllustrationTableData>.All
        .Exists(type, static (entry, wanted) => (wanted == AnyType || entry.Type == wanted) && CanIllustrationLevelUp(entry));
}
