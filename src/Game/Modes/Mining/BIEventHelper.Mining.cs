/*
 * Reports a mining event, sending openLack as 1 or -1.
 */
namespace Game.Core;

public static partial class BIEventHelper
{
    public static void SendMining(int currency, bool openLack) =>
        SendEvent("Mining", ("mining_type", currency), ("mining_buyview", openLack ? 1 : -1));
}
