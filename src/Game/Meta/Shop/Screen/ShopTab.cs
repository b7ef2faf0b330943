namespace Game.Meta;

/// <summary>A tab of the shop with the shelves that it shows.</summary>
public sealed record ShopTab(string SystemID, params int[] ShelfIDs)
{
    public const int Summons = 0;
    public const int TimeLimited = 2;
    public const int BlueDiamonds = 4;

    public static IReadOnlyList<ShopTab> All { get; } =
    [
        new(SystemIds.Summon),
        new(SystemIds.ShopPackages, 100521),
        new(SystemIds.ShopDiamonds, ShopSystem.DailyShelfID, ShopSystem.WeeklyShelfID, 100533, 100534),
        new(SystemIds.ShopExchange, 100541, 100564, 100581, 100565),
        new(SystemIds.ShopExchange, 10100534),
    ];

    public bool IsOpen => SystemManagement.IsSystemOpen(SystemID);

    public bool HasRedpoint()
    {
        foreach (var shelfID in ShelfIDs)
        {
            if (IsOpen && ShopSystem.GetInstance().HasRedpoint(shelfID))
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
