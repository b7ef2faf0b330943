/*
 * Reports on heroes and partners through SendEvent. The hero and partner lists are read from
 * SystemsManager at the moment of the call, while a promotion is reported just as the caller
 * passes it.
 */
namespace Game.Core;

// The events about heroes and partners.
public static partial class BIEventHelper
{
    public static void SendRoleHoldSituation()
    {
        var roles = SystemsManager.GetInstance().roleSystem;
        SendEvent(
            "Lead", ("lead_have", roles.OwnedRoles.Select(role => $"{role.roleID},{roles.GetRole_Level_Exp(role.roleID).Level}").ToList()));
    }

    public static void SendRolePromotionEvent(int roleId, int promotionLv) =>
        SendEvent("Promotion", ("lead_id", roleId), ("promotion_star", promotionLv));

    public static void SendPartnerEvent(string eventPosition)
    {
        var partners = SystemsManager.GetInstance().Partner;
        // Numbered after the filter, so gaps close up: if the second of three is absent, the third
        // becomes partner2_id.
        var placed = partners.presences.Where(member => member.present).Select((member, i) => ($"partner{i + 1}_id", (object?)member.id));
        var owned = partners.all.Where(member => member.possess).Select(member => $"{member.id},{member.level},{member.count}");
        SendEvent("Partner", [.. placed, ("partner_have", string.Join('&', owned)), ("event_position", eventPosition)]);
    }
}
