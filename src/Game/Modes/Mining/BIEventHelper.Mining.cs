namespace Game.Core;

public static partial class BIEventHelper
{
    public static void SendMining(int currency, bool openLack) =>
        BISystem.GetInstance().SendBIEvent("Mining", new() { ["mining_type"] = currency, ["mining_buyview"] = openLack ? 1 : -1 });
}
