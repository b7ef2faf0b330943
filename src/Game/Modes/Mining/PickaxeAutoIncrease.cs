namespace Game.Modes.Mining;

/// <summary>Gives pickaxes back over time. The clock runs on while the rack is full, so spent ones can return at once.</summary>
public static class PickaxeAutoIncrease
{
    [GameStep(GamePhase.Logic, 3)]
    public static void Update()
    {
        var mine = MiningProxy.GetInstance().Data;
        var room = PickaxeHelper.GetMaxCount() - PickaxeHelper.Count;
        var grown = Refill.Grown(mine.PickaxeStamp, PickaxeHelper.GetOnceIncreaseTime(), room);
        if (grown > 0)
        {
            mine.PickaxeStamp = TimeHelper.GetTimeStamp();
            CoinProxy.GetInstance().OperateCoin(
                GameConstants.CURRENCY_TYPE_PICKAXE, grown, MonitorOperation.Plus, isLimit: false, CurrencyObtainPass.挖矿);
        }
    }
}
