/*
 * Keeps the partner units in server.partners, where the index is the slot and null an empty one.
 * Execute fills that list in the first area with birth positions, and later areas move the same
 * units from their birth marks to their start marks. Exchange swaps one slot of the same list
 * during a level, so it changes nothing until the list exists.
 */
namespace Game.Battle;

/// <summary>Makes the partner units once for a level and walks them from area to area.</summary>
public sealed class LevelPreparationPartner : ILevelPreparationPhase
{
    // Three slots stand in front of the hero and two behind.
    private static readonly int[] OrderInLayer = [3, 2, 1, -1, -2];

    public void Execute(Area area, int currentEpisodeMode)
    {
        var server = GameServer.GetInstance();
        if (area.partnerBirthPositions != null && server.partners == null)
        {
            server.partners = [.. SystemsManager.Current.Partner.GetPresentPartners().Select((member, slot) => Generate(slot, member))];
            MSG_PARTNER_PRESENT_UPDATE.Post();
        }

        // The fighting role gets the same duration, so its partners keep step with it; 0 means
        // they appear without a walk.
        var milliseconds = AreaEntrance.WalkMilliseconds(area, currentEpisodeMode);
        foreach (var (slot, partner) in (server.partners ?? []).Index())
        {
            if (area.partnerBirthPositions is { } births)
            {
                partner?.SpriteTransform.Position = births[slot];
            }

            if (area.partnerStartPositions is { } starts)
            {
                partner?.OnAppear(starts[slot], milliseconds, area.standStill);
            }
        }
    }

    /// <summary>Changes one slot while the level runs; without a member the slot is emptied.</summary>
    public static void Exchange(int slot, PartnerMember? member)
    {
        var server = GameServer.GetInstance();
        if (server is not { SpriteHelper: { } sprites, partners: { } partners, LevelHelper.AreaData: { } area })
        {
            return;
        }

        if (partners[slot] is { } leaving)
        {
            sprites.RemoveSprite(leaving.SpriteID);
            partners[slot] = null;
        }

        if (member != null && area.partnerStartPositions == null)
        {
            Log.Error($"area.partnerStartPositions is null at leval : {server.LevelHelper.CurrentEpisodeID} area : {area.id}");
            return;
        }

        // Without a member this stores null and the placement below is skipped. With one, the
        // check above has made sure that the start positions exist.
        partners[slot] = Generate(slot, member);
        if (partners[slot] is { } joining)
        {
            var place = area.partnerStartPositions![slot];
            joining.SpriteTransform.Position = place;
            joining.OnAppear(place, 0, area.standStill);
            joining.OnBattleBegin();
        }

        MSG_PARTNER_PRESENT_UPDATE.Post();
    }

    /// <summary>
    /// Null for an empty slot, or when no PartnerSprite comes out. The slot picks the layer: slot 0
    /// gets 3, slot 4 gets -2.
    /// </summary>
    private static PartnerSprite? Generate(int slot, PartnerMember? member)
    {
        var partner = member == null ? null : GameServer.GetInstance().SpriteHelper?.GenerateSprite(member.tableId) as PartnerSprite;
        partner?.graphic.SetOrderInLayer(OrderInLayer[slot]);
        return partner;
    }
}
