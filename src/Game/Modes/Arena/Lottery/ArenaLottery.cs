namespace Game.Modes.Arena;

/// <summary>The capsule machine. Until its featured hero has come out, every draw may bring them, and enough draws are sure to.</summary>
public static class ArenaLottery
{
    public const int RoleID = 212;
    public const int Coin = GameConstants.CURRENCY_TYPE_CAPSULE_TOY;

    private const int SingleCostConfig = 62;
    private const int TenCostConfig = 63;
    private const int SingleDropConfig = 64;
    private const int TenDropConfig = 65;
    private const CurrencyObtainPass Pass = CurrencyObtainPass.扭蛋;

    public static bool OwnsRole => RoleProxy.GetInstance().IsOwnThisRole(RoleID);

    public static int SureAfter => Row.Int("Num");

    public static int Draws => ArenaProxy.GetInstance().GetLotteryTimes(RoleID);

    public static int PrizeDrop => BaseConfig.Int(SingleDropConfig);

    private static TableDatas.RowHandle Row => TableDatas.GetRow("pvp_gashaponlead", RoleID);

    public static int Cost(int times) => BaseConfig.Int(times == 1 ? SingleCostConfig : TenCostConfig);

    public static bool CanDraw(int times) => CoinProxy.GetInstance().CanAfford(Coin, Cost(times));

    /// <summary>Draws once or ten times; null when the coins are lacking. The hero announces themselves and is not in the result.</summary>
    public static DropResult? Draw(int times)
    {
        if (!CoinProxy.GetInstance().TrySpend(Coin, Cost(times), Pass))
        {
            return null;
        }

        var prizes = DropSystem.GetInstance().Drop(times == 1 ? PrizeDrop : BaseConfig.Int(TenDropConfig), Pass);
        if (OwnsRole)
        {
            return prizes;
        }

        ArenaProxy.GetInstance().AddLotteryTimes(RoleID, times);
        var roleDrop = Row.Int(Draws >= SureAfter ? "DropID2" : "DropID1");
        for (var roll = 0; roll < times && !OwnsRole; roll++)
        {
            DropSystem.GetInstance().Drop(roleDrop, Pass);
        }

        return prizes;
    }
}
