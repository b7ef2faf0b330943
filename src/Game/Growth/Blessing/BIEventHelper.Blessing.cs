/*
 * Reports the blessings as one event, writing each as its type and 1 or 0, so type 2 in force
 * becomes "2,1"; the seconds left are not sent.
 */
namespace Game.Core;

public static partial class BIEventHelper
{
    public static void SendBlessingStatusMsg(
        IReadOnlyDictionary<int, (bool InForce, long SecondsLeft)> args, bool clickObtainBtn, string payid) => SendEvent(
        "Blessing",
        ("buff", args.Select(entry => $"{entry.Key},{(entry.Value.InForce ? 1 : 0)}").ToList()),
        ("buff_buyview", clickObtainBtn ? 1 : -1),
        ("buff_payid", payid));
}
