/*
 * Sends the sheep game's events under the single name "Sheep", told apart by their keys; roulette
 * spins go through SendTreadSpin with the current sheep event.
 */
using Game.Events.Sheep;

namespace Game.Core;

public static partial class BIEventHelper
{
    public static void SendSheepOpenUI() => SendEvent("Sheep", ("sheep_open", 1));

    public static void SendSheepUsingProp(int levelID, int propID) => SendEvent("Sheep", ("sheep_lvid", levelID), ("sheep_item", propID));

    /// <summary>
    /// A win is sent as 1 and a loss as 2, not 0.
    /// </summary>
    public static void SendSheepResult(int levelID, bool isSuccessed) =>
        SendEvent("Sheep", ("sheep_lvid", levelID), ("sheep_result", isSuccessed ? 1 : 2));

    public static void SendSheepGetFinalReward() => SendEvent("Sheep", ("sheep_award", 1));

    public static void SentSheepTeadSpinEvent(int rewardID, int rouletteTimes) =>
        SendTreadSpin(SheepEvent.Current, rewardID, rouletteTimes);
}
