using Game.Events.PurchaseEvents;

namespace Game.Core;

public static partial class BIEventHelper
{
    public enum TreadResult
    {
        Won = 1,
        Lost = 2,
        Left = 3,
    }

    /// <summary>An event of a purchase event, which always begins with the id of its run.</summary>
    public static void SendTreadEvent(string name, PurchaseEvent sender, params (string Key, object? Value)[] parameters) =>
        SendEvent(name, [("ID", $"{sender.Record.Id}"), .. parameters]);

    private static void SendTreadSpin(PurchaseEvent sender, int rewardID, int rouletteTimes) =>
        SendTreadEvent(
            "TreadSpin", sender, ("reward", $"{rewardID}"), ("time", rouletteTimes),
            ("progress", sender.LevelProgressProxy.CurrentLevelID));
}
