/*
 * Lists the shop's tabs and tells which of them hold something free. A tab's position in All is
 * its number, which the constants name and the screen uses as an index, so the order of the list
 * and the constants must change together. LightTheDock hands the HasRedpoint of each tab to the
 * dock's shop entry.
 */
namespace Game.Meta;

/// <summary>A tab of the shop with the shelves that it shows.</summary>
public sealed record ShopTab(string SystemID, string TitleKey, params int[] ShelfIDs)
{
    public const int Summons = 0;
    public const int Packages = 1;
    public const int TimeLimited = 2;
    public const int BlueDiamonds = 4;

    public static IReadOnlyList<ShopTab> All { get; } =
    [
        new(SystemIds.Summon, "商店界面文字key05"),
        new(SystemIds.ShopPackages, "商店界面文字key18", ShopSystem.PackageShelfID),
        new(SystemIds.ShopDiamonds, "商店界面文字key19", ShopSystem.DailyShelfID, ShopSystem.WeeklyShelfID, 100533, 100534),
        new(SystemIds.ShopExchange, "商店界面文字key20", 100541, 100564, 100581, 100565),
        new(SystemIds.ShopExchange, "蓝钻商店tit", 10100534),
    ];

    public bool IsOpen => SystemManagement.IsSystemOpen(SystemID);

    /// <summary>Whether something free waits on one of the shelves.</summary>
    public bool HasRedpoint()
    {
        // The summon tab lists no shelves, so the loop is skipped and it gives false.
        foreach (var shelfID in ShelfIDs)
        {
            if (IsOpen && ShopSystem.GetInstance().HasFreePackage(shelfID))
            {
                return true;
            }
        }

        return false;
    }

    [GameStep(GamePhase.Start, 20, 4)]
    private static void LightTheDock()
    {
        foreach (var tab in All)
        {
            MainTabRedpoints.GetInstance().Add(MainTab.Shop, tab.HasRedpoint);
        }
    }
}
