/*
 * Changes the player's coins, props, backpack items and VIP experience, and runs test drops. Coins
 * and drops carry CurrencyObtainPass.GM as their source. Apart from OperationToken, the methods
 * pass the typed numbers straight to the owning system.
 */
using static Game.Debug.CommandType;

namespace Game.Debug;

// Currencies, things and drops.
internal static class WalletCommands
{
    [Runs(操作代币)]
    private static void OperationToken(CommandRun run)
    {
        var (type, number) = (run.Int(0), run.Int(1));
        var wallet = CoinProxy.GetInstance();
        var operation = number < 0 ? MonitorOperation.Minus : MonitorOperation.Plus;
        if (run.Count == 2)
        {
            // The sign has become the operation, so the amount is passed as positive. Widening to
            // long first matters for int.MinValue, whose Abs as an int would overflow and throw.
            wallet.OperateCoin(type, Math.Abs((long)number), operation, isLimit: false, CurrencyObtainPass.GM);
            return;
        }

        var amount = OperationData.Create(Math.Abs((float)number), run.Int(2));
        var owned = wallet.GetBalance(type);
        // Taking is capped at the balance: with 50 owned, taking 80 removes 50. Adding is not
        // capped here.
        var taken = number < 0 && amount > owned ? owned : amount;
        wallet.OperateCoin(type, taken, operation, isLimit: false, CurrencyObtainPass.GM);
    }

    [Runs(增加道具)]
    [Runs(增加宝石)]
    private static void AddProps(CommandRun run) => SystemsManager.GetInstance().PropGrowthSystem.AddProp(run.Int(0), run.Int(1));

    /// <summary>
    /// Without a parameter it passes 1.
    /// </summary>
    [Runs(批量增加道具)]
    private static void AddAllProps(CommandRun run) => SystemsManager.GetInstance().PropGrowthSystem.AddAllProps(run.IntOr(0, 1));

    [Runs(增加背包内道具)]
    private static void AddCommonItem(CommandRun run) => BackpackProxy.GetInstance().AddCommonItem(run.Int(0), run.Int(1));

    [Runs(掉落)]
    private static void Drop(CommandRun run)
    {
        // The drop is made before the view opens, and the view receives its result.
        var result = DropSystem.GetInstance().Drop(run.Int(0), CurrencyObtainPass.GM);
        UIManager.GetInstance().Open<UIInfoDropRewardView>(new UIInfoDropRewardModel(result));
    }

    [Runs(VIP增加经验)]
    private static void AddVipExp(CommandRun run) => SystemsManager.GetInstance().PrivilegeSystem.AddExp(run.IntOr(0, 1));
}
