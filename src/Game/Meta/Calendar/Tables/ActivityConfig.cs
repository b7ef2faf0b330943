namespace Game.Meta;

/// <summary>The prices and intervals that hold for every activity.</summary>
public static class ActivityConfig
{
    public const int ShelfSlots = 9;
    public const int BonusSlots = 5;

    /// <summary>An activity with this long to go is shown without a count-down.</summary>
    public const long EndlessSeconds = 365L * TimeHelper.SecondsPerDay;

    private const int ShopConfig = 1090201;
    private const int TicketConfig = 1090204;

    public static int SHOP_REFRESH_HOURS => BaseConfig.Int(ShopConfig, 1);

    public static int SHOP_REFRESH_FREE_COUNT => BaseConfig.Int(ShopConfig, 2);

    public static int SHOP_REFRESH_COIN_TYPE => BaseConfig.Int(ShopConfig, 3);

    public static int SHOP_REFRESH_RISE_COST => BaseConfig.Int(ShopConfig, 4);

    public static int TICKET_COST => BaseConfig.Int(TicketConfig, 1);

    public static int TICKET_RISE_COST => BaseConfig.Int(TicketConfig, 2);

    /// <summary>The reward of a won activity level.</summary>
    public static int LevelReward => BaseConfig.Int(TicketConfig, 3);
}
