/*
 * Describes the two pages by table names, title and currency, and gives the store for a page
 * index.
 */
namespace Game.Growth;

public static class ProficiencyConfig
{
    public static readonly IReadOnlyList<UIProficiencyViewConfigItem> Configs =
    [
        new("proficient", "proficient_subset", "精通界面页签1标题", GameConstants.CURRENCY_TYPE_MASTER_VALUE),
        new(
            "proficient_promotion",
            "proficient_promotionsubset",
            "精通界面页签2标题",
            GameConstants.CURRENCY_TYPE_BREAK_MASTER_VALUE),
    ];

    /// <summary>
    /// The index follows the order of Configs; anything but 0 gives the second page's store.
    /// </summary>
    public static IProficiencyProxy GetDataProxy(int index) =>
        index == 0 ? ProficiencyProxy.GetInstance() : ProficiencyBreakProxy.GetInstance();
}
