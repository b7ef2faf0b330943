/*
 * Spends and puts to use what the player has gained, through the game's own systems. Playthrough
 * calls UseRewards at each look, every few seconds, and TakeBlessings when the player comes back
 * from time away. No state is kept here: each step reads the systems afresh and does only what
 * they allow at that moment, so what cannot be done now is tried again at the next look.
 */
using static Game.Config.GameConstants;

namespace Economy;

/// <summary>A sensible player: buys whatever is cheapest, and uses everything that the levels gave.</summary>
public static class Shopper
{
    private static readonly string[] FurtherTeamPlaces = [SystemIds.TeamSlot2, SystemIds.TeamSlot3, SystemIds.TeamSlot4];

    private static SystemsManager Systems => SystemsManager.GetInstance();

    /// <summary>
    /// The order counts. Props are made and upgraded before the best are worn, jokers become pieces
    /// before GrowHeroes merges them, and the heroes have grown before FillTeam ranks them. Pieces
    /// drawn at the end wait for the next call.
    /// </summary>
    public static void UseRewards()
    {
        UpgradeProps();
        Systems.EquipmentSystem.Wear(Systems.EquipmentSystem.WeaponID_MaxWearingBonus);
        Systems.EquipmentSystem.Wear(Systems.EquipmentSystem.ShieldID_MaxWearingBonus);
        PlacePartners();
        EquipSkills();
        SwapJokers();
        GrowHeroes();
        FillTeam();
        Research();
        DrawHeroPieces();
    }

    /// <summary>Once a visit, which stays within the daily limit.</summary>
    public static void TakeBlessings()
    {
        if (!SystemManagement.IsSystemOpen(SystemIds.Blessings))
        {
            return;
        }

        foreach (var type in Systems.BlessingBuffSystem.tableDatas.BuffTypes)
        {
            Systems.BlessingBuffSystem.CollectBuff(type);
        }
    }

    private static void FillTeam()
    {
        var store = ChooseRoleProxy.GetInstance();
        var team = RoleRoster.ByGrowth(RoleProxy.GetInstance().CurrentRoleID).Where(role => role.IsOwned).Select(role => role.RoleID)
            .Take(1 + FurtherTeamPlaces.Count(SystemManagement.IsSystemOpen)).ToList();
        store.LoadFromRts();
        // Changes the team only when it gets longer, as the change below starts the current
        // episode again. With two heroes owned and two places open, a stored team of one is
        // replaced; a stored team of two stays, even if other heroes would now rank higher.
        if (team.Count <= Math.Max(1, store.UIRoleIDs.Count))
        {
            return;
        }

        store.UIRoleIDs.Clear();
        store.UIRoleIDs.AddRange(team);
        store.SaveToRts();
        MSG_ROLE_TEAM_CHANGED.Post();
        MSG_LEVEL_GOTO_EPISODE_SEQUENTIAL.Post(LevelHelper.GetInstance().CurrentEpisodeIDOfMainType, store.GetRoleIds());
    }

    private static void DrawHeroPieces()
    {
        if (SystemManagement.IsSystemOpen(SystemIds.RolePieceLottery) && RolePieceLottery.CanAfford(LotteryDraw.Once))
        {
            RolePieceLottery.GetInstance().Start(LotteryDraw.Once);
        }
    }

    private static void Research()
    {
        // A finished study is completed first, so that the next can start in the same call.
        if (UIResearchHelper.IsTimeUp)
        {
            Systems.Research.Complete();
        }

        if (SystemManagement.IsSystemOpen(SystemIds.CastleTab))
        {
            Systems.Research.Start(StudyCacheData.Current.StudyIDs.FirstOrDefault(UIResearchHelper.IsAffordable));
        }
    }

    private static void UpgradeProps()
    {
        var props = Systems.PropGrowthSystem;
        foreach (var type in PropGrowthLevelTableData.PriceColumns.Keys)
        {
            props.CheckAndMakeNewProps(type, PropGrowthSystem.Any, PropGrowthSystem.Any);
        }

        // The list is fixed before the first upgrade, so each prop rises by at most one level per
        // call, and the loop is not disturbed by the changes it makes.
        foreach (var upgradable in props.tableDatas.tableDatas.Values.Where(prop => props.EnableUpgrade(prop.id)).ToList())
        {
            props.IntensifyProp(upgradable.type, upgradable.id);
            // The bonus for owning props is worked out again after the upgrade.
            props.Calculate_HavingBonus(upgradable.type);
        }
    }

    private static void PlacePartners()
    {
        var partners = Systems.Partner;
        // Worth is attack at the present level times speed: 10 at the start, 2 per level, level 5
        // and speed 1.5 give (10 + 2 * 5) * 1.5 = 30.
        static float Worth(PartnerMember member) => (member.initial1 + member.increase1 * member.level) * member.atkSpeed;

        // The strongest waiting partner goes first and takes a vacancy if there is one. Otherwise
        // it replaces the weakest partner present, but only if it is worth strictly more, so
        // equals do not keep changing places.
        foreach (var waiting in partners.all.Where(member => member is { possess: true, present: false }).OrderByDescending(Worth).ToList())
        {
            if (partners.HaveVacancy())
            {
                partners.Present(waiting.id);
            }
            else if (partners.presences.Where(member => member.present).MinBy(Worth) is { } weakest && Worth(weakest) < Worth(waiting))
            {
                partners.Replace(weakest.id, waiting.id);
            }
        }
    }

    // The newest skills, which are the rarest, released by themselves.
    private static void EquipSkills()
    {
        var skills = Systems.skillmentSystem;
        var openSlots = skills.ProxyLogic.Slots.Where(slot => !slot.isLock).ToList();
        var owned = PropTableDatas.GetInstance().GetPropIDsByPropType(PROP_TYPE_SKILL).Where(Systems.PropGrowthSystem.OwnOneProp);
        // Takes as many skills from the end of the owned ones as there are open slots, and leaves
        // out those already equipped.
        foreach (var skillId in owned.TakeLast(openSlots.Count).Where(id => !skills.ProxyLogic.IsEquiped(id)))
        {
            if (!skills.Equip(skillId))
            {
                // When no slot takes the skill, the one with the lowest id in the open slots makes
                // room.
                skills.Replace(openSlots.Min(slot => slot.skillId), skillId);
            }

            Player.GetInstance().SetAutoReleaseSkill(true);
        }
    }

    // Jokers become pieces of the leader.
    private static void SwapJokers()
    {
        const int Joker = CURRENCY_TYPE_UNIVERSAL_ROLE_FRAGMENT;
        var (wallet, heroes) = (CoinProxy.GetInstance(), RoleProxy.GetInstance());
        // The pieces are added only after the jokers have been spent; with none in the wallet
        // nothing happens.
        if (wallet.GetNumber(Joker) is > 0 and var count && wallet.TrySpend(Joker, count, CurrencyObtainPass.角色碎片兑换))
        {
            heroes.AddRolePiece(heroes.CurrentRoleID, (int)count);
        }
    }

    // The leader is fed first; whatever is left goes to the others.
    private static void GrowHeroes()
    {
        var roles = Systems.roleSystem;
        // Heroes are taken in the order of the table's keys, and each is fed until FeedCrystal
        // refuses, so an earlier key has first claim on the crystals. Merging comes before
        // feeding, and a hero is promoted at most once per call.
        foreach (var roleID in roles.tableDatas.roleTableDatas.Keys)
        {
            roles.MergeRole(roleID);
            while (roles.FeedCrystal(roleID))
            {
            }

            if (roles.Promote(roleID))
            {
                MSG_ROLE_PROMOTE_DONE.Post(roleID);
            }
        }
    }
}
