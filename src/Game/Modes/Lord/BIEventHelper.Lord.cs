/*
 * Reports the lord feature's joins, fights, calls for help and rescues through SendEvent, with
 * values sent as text and two-way ones as "2" or "1".
 */
namespace Game.Core;

public static partial class BIEventHelper
{
    public static void SendSlaveJoin() => SendEvent("SlaveJoin", ("isjoin", "1"));

    public static void SendSlaveWar(int attacksUsed, AttackType type, bool won) =>
        SendEvent("SlaveWar", ("remain_id", $"{attacksUsed}"), ("type", $"{(int)type}"), ("result", won ? "2" : "1"));

    public static void SendSlaveHelp(string lordUid, bool isPaid) =>
        SendEvent("SlaveHelp", ("Warlord_id", lordUid), ("Is_Free", isPaid ? "2" : "1"));

    /// <summary>
    /// The interval is now minus the time of the slave's call, in seconds: 1000 and 1600 give 600.
    /// </summary>
    public static void SendSlaveSave(SlavePlayerInfo slave, bool won) => SendEvent(
        "SlaveSave",
        ("Helper_id", slave.Uid),
        ("Warlord_id", slave.LordUid),
        ("Interval_time", $"{TimeHelper.GetTimeStamp_UTC() - slave.SendHelpTime}"),
        ("result", won ? "2" : "1"));
}
