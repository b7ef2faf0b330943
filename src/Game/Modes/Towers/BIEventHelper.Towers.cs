/*
 * Sends the towers' analytics events, reading level, buffs and lineup from the tower proxy at the
 * moment of the call. A result must therefore be reported before that state moves on, and
 * SendTowerWake called once the new buff is stored. One result makes two events, the second
 * through SendTowerEvent.
 */
using Game.Modes.Towers;

namespace Game.Core;

public static partial class BIEventHelper
{
    private static TowerProxy Tower => TowerProxy.GetInstance();

    public static void SendEnterTower(int step) => SendEvent("EnterTower", ("entertower_step", step));

    public static void SendTowerResult(TowerResult result)
    {
        // Slot 0 is sent as weak1. Its value is 99 without a buff, the buff's own number while the
        // slot's skill is active, and 88 while it is not.
        var slots = TowerSystem.Slots.Select(slot => ($"weak{slot + 1}", (object)(
            !Tower.Buffs.TryGetValue(slot, out var buff) ? "99" : TowerSystem.GetInstance().ActiveSkill(slot) ? $"{buff}" : "88")));
        SendEvent("TowerResult", [("level", Tower.CurrentTowerLayer), .. slots, ("result", $"{(int)result}")]);

        // This event numbers a win and a loss the other way round.
        SendTowerEvent(
            Tower.CurrentTowerLayer, result switch { TowerResult.Lost => 1, TowerResult.Cleared => 2, _ => 3 }, Tower.GetRoleIds().Count);
    }

    public static void SendTowerEvent(int tower_id, int level_result, int copy_lead_num) => SendEvent(
        "Tower",
        ("tower_id", tower_id),
        ("level_result", level_result),
        ("copy_lead_have", RoleProxy.GetInstance().GetAllOwnedRoleCount()),
        ("copy_lead_num", copy_lead_num));

    /// <param name="price">In blue diamonds; 0 for a video.</param>
    public static void SendTowerWake(int slot, bool isReroll, int price, int buffBefore) => SendEvent(
        "TowerWake",
        ("level", Tower.CurrentTowerLayer),
        ("weakid", slot + 1),
        ("type", isReroll ? "1" : "2"),
        ("costtype", price > 0 ? "2" : "1"),
        ("costnum", price),
        ("beforebuff", buffBefore),
        ("afterbuff", Tower.Buffs[slot]));
}
