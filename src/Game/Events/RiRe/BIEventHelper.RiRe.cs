/*
 * Reports collected daily tasks and roulette spins of the RiRe event, tagged with RiReProxy's
 * activity ID, which is -1 while no event runs for the player.
 */
using Game.Events.RiRe;

namespace Game.Core;

public static partial class BIEventHelper
{
    public static void SendTaskRiRe(int dailyTaskID) =>
        SendEvent("BingoTask", ("ID", RiReProxy.GetInstance().GetActivityID()), ("Bingo_Task_id", dailyTaskID));

    public static void SentBinGoSpinEvent(int rewardID, int rouletteTimes) => SendEvent(
        "BinGoSpin", ("ID", $"{RiReProxy.GetInstance().GetActivityID()}"), ("reward", $"{rewardID}"), ("time", rouletteTimes));
}
