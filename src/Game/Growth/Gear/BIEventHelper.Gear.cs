/*
 * Builds the wing, ring and gem events; wings and sockets are read from their proxies, the ring is
 * handed in.
 */
namespace Game.Core;

public static partial class BIEventHelper
{
    /// <param name="panelIndex">The tab that was chosen, from 1; -1 after a level or a stage.</param>
    public static void SendWingEvent(int panelIndex)
    {
        var wings = WingProxy.GetInstance();
        SendEvent("Wing", ("wing_lv", $"{wings.Stage},{wings.Level}"), ("wing_id", wings.AvatarID), ("openwing_tab", panelIndex));
    }

    /// <summary>
    /// Without a ring, "-1,-1,-1" keeps the three-part form.
    /// </summary>
    public static void SendRingEvent(BIEventEnum.eRingOperateType type, RTSRingItemData? ring) => SendEvent(
        "Ring", ("ring_type", (int)type), ("ring_have", ring is null ? "-1,-1,-1" : $"{ring.ID},{ring.Lv},{ring.EnhancementLv}"));

    public static void SendSocketGemEvent(BIEventEnum.eSocketGemOperation operation)
    {
        var sockets = Enumerable.Range(1, SocketGemSystem.SlotCount).Select(slot =>
        {
            var gemID = SocketGemProxy.GetInstance().GetEquippedGemID(slot);
            // Slot 2 with gem 305 at level 4 gives "2&305&4"; an empty slot gets level 0.
            return $"{slot}&{gemID}&{(gemID > 0 ? PropProxy.GetInstance().GetPropLevel(gemID) : 0)}";
        });
        // The query over the slots runs only here, through ToList.
        SendEvent("Gem", ("gem_grid", sockets.ToList()), ("gem_type", (int)operation));
    }
}
