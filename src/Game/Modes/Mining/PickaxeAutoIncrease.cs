namespace Game.Modes.Mining;

/// <summary>Gives pickaxes back over time. The clock runs on while the rack is full, so spent ones can return at once.</summary>
public static class PickaxeAutoIncrease
{
    [GameStep(GamePhase.Logic, 6)]
    public static void Update()
    {
        var interval = PickaxeHelper.GetOnceIncreaseTime();
        if (interval < 1)
        {
            return;
        }

        var mine = MiningProxy.GetInstance().Data;
        var now = TimeHelper.GetTimeStamp();
        var grown = Math.Min((now - mine.PickaxeStamp) / interval, PickaxeHelper.GetMaxCount() - PickaxeHelper.Count);
        if (grown >= 1)
        {
            mine.PickaxeStamp = now;
            CoinProxy.GetInstance().OperateCoin(
                GameConstants.CURRENCY_TYPE_PICKAXE, grown, MonitorOperation.Plus, isLimit: false, CurrencyObtainPass.挖矿);
        }
    }
}
