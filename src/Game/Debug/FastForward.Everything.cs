/*
 * Gives the player a finished collection by calling the game's own systems, one helper for each
 * kind of thing. Most helpers first grant copies or money, then repeat an upgrade call in a loop
 * with an empty body until it refuses, so the systems' own limits decide where growth stops. The
 * helpers hand nothing to one another directly: what one grants lies in the shared proxies, where
 * the next finds it, so the order in OwnEverything matters. RaiseProps, GrowRelics and GrowMastery
 * also serve PlayedTo, where copies and money are scarce, and must stop cleanly when these run
 * out.
 */
using Game.Events.Holy;
using static Game.Config.GameConstants;

namespace Game.Debug;

// The player who has finished every collection: much goes wrong only with a full bag.
public static partial class FastForward
{
    /// <summary>
    /// An upper bound: PastLevel stops earlier if the chain of main levels ends first.
    /// </summary>
    private const int AllUnlocked = 150;
    /// <summary>
    /// Granted at each call of FillPurse, so OwnEverything hands out 2,000,000,000 of each such
    /// currency in all.
    /// </summary>
    private const int Purse = 1_000_000_000;
    private const int GoldPower = 300;
    private const int Pieces = 100_000;
    private const int RingLevel = 60;

    private static SystemsManager Systems => SystemsManager.GetInstance();

    /// <summary>Makes the player one who has passed every unlock, and owns, wears and has raised whatever can be collected.</summary>
    public static void OwnEverything()
    {
        PastLevel(AllUnlocked);
        SystemManagement.GetInstance().OpenSystemByGM();
        FillPurse();
        RaiseHeroes();
        GiveProps();
        RaiseProps();
        GrowRelics();
        RaiseWingsAndGodWeapon();
        WearRingAndToys();
        RaiseSpirits();
        RaiseKnowledge();
        RaiseTackle();
        RaiseFishes();
        // The upgrades above have spent from the first filling; this one leaves the player rich
        // again.
        FillPurse();
        UIManager.GetInstance().ClearPopupCache();
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
    }

    /// <summary>
    /// The first group of currencies is counted in OperationData, hence mantissa and power; the
    /// others take a plain number. A currency must be gained through the overload that fits its
    /// group.
    /// </summary>
    private static void FillPurse()
    {
        var wallet = CoinProxy.GetInstance();
        foreach (var currency in CURRENCY_TYPE_OPERATION_DATA_GROUP)
        {
            wallet.Gain(currency, OperationData.Create(1, GoldPower), CurrencyObtainPass.GM);
        }

        foreach (var currency in CURRENCY_TYPE_LONG_COUNT_GROUP.Concat(CURRENCY_TYPE_KEY_GROUP))
        {
            wallet.Gain(currency, Purse, CurrencyObtainPass.GM);
        }

        foreach (var thing in TableDatas.GetRows(GearMaterial.TableName))
        {
            BackpackProxy.GetInstance().AddCommonItem(thing.IntID, Pieces);
        }
    }

    private static void RaiseHeroes()
    {
        var heroes = Systems.roleSystem;
        foreach (var id in heroes.tableDatas.RoleIDs)
        {
            heroes.ProxyLogic.AddOneRole(id, notify: false);
            // Adds the gap and not the maximum, since the call takes an increment: with a maximum
            // of 10 and a hero at 3 it adds 7, and at 10 it adds 0.
            heroes.ProxyLogic.AddRolePromotionLevel(id, heroes.GetMaxPromotionLevel(id) - heroes.ProxyLogic.GetRolePormotionLevel(id));
            heroes.ProxyLogic.AddRoleExp(id, int.MaxValue);
            // The levels were written through the proxy, so the promotion is announced by hand, as
            // TrainHeroes does after a real one.
            MSG_ROLE_PROMOTE_DONE.Post(id);
        }

        foreach (var hero in Rows<CollectionTableData>.All)
        {
            Systems.CollectionBuffSystem.Light(hero.id);
        }
    }

    private static void GiveProps()
    {
        foreach (var id in Systems.PropGrowthSystem.tableDatas.tableDatas.Keys)
        {
            Systems.PropGrowthSystem.ProxyLogic.AddPropCount(id, Pieces);
        }
    }

    // Whatever is owned is raised as far as its copies go, and the best of it worn.
    private static void RaiseProps()
    {
        var props = Systems.PropGrowthSystem;
        foreach (var prop in props.tableDatas.tableDatas.Values)
        {
            // Each turn uses up copies for one raise; the loop ends at the first refusal, be it
            // for want of copies or for another reason.
            while (props.IntensifyProp(prop.type, prop.id))
            {
            }
        }

        props.Init();
        var (gear, skills, partners) = (Systems.EquipmentSystem, Systems.skillmentSystem, Systems.Partner);
        gear.Wear(gear.WeaponID_MaxWearingBonus);
        gear.Wear(gear.ShieldID_MaxWearingBonus);
        gear.OnWearingEquipmentChanged();
        Systems.socketGemSystem.QuickWear();
        // All serves as a loop that can stop: it equips the owned skills from the last ID
        // backwards and ends at the first one that Equip refuses.
        props.tableDatas.GetPropIDsByPropType(PROP_TYPE_SKILL).Reverse().Where(props.OwnOneProp).All(skills.Equip);
        partners.LoadPlayerData();
        // Ends when no place is free or no owned partner is waiting. Present has to change one of
        // the two, or the same partner would be found again.
        while (partners.HaveVacancy() && partners.all.FindLast(partner => partner is { possess: true, present: false }) is { } waiting)
        {
            partners.Present(waiting.id);
        }
    }

    /// <summary>
    /// Draws until nothing comes, then raises each relic. A breakthrough is tried only when an
    /// upgrade is refused, and if it succeeds the upgrades go on; both must refuse before the next
    /// relic has its turn.
    /// </summary>
    private static void GrowRelics()
    {
        var relics = Systems.Remain;
        while (relics.DrawRemain() is not null)
        {
        }

        foreach (var relic in relics.remains)
        {
            while (relics.UpgradeRemain(relic.id) || relics.BreakThroughRemain(relic.id))
            {
            }
        }
    }

    private static void RaiseWingsAndGodWeapon()
    {
        var (wings, weapon) = (Systems.wingSystem, GodWeaponProxy.GetInstance());
        // Upstage runs only once experience is refused; a new stage lets the loop try experience
        // again.
        while (wings.AddExpToNextLevel(wings.GetCouldAddExpCount(out _)) != WingSystem.Refused || wings.Upstage())
        {
        }

        foreach (var skin in wings.tableDatas.StarredSkins)
        {
            wings.UnlockAvatar(skin.id);
            while (wings.UpStar(skin.id))
            {
            }

            wings.SwitchAvatar(skin.id);
        }

        // Exists stops at the first part that levels up, so one turn raises one part by one step.
        // Only when all parts refuse is the stage raised, after which the parts are tried again
        // from the first.
        while (Array.Exists(GodWeaponTableDatas.Parts, weapon.UpLevel) || weapon.UpStage())
        {
        }

        foreach (var skin in GodWeaponAvatarTableDatas.GetInstance().SkinIDs)
        {
            Systems.godWeaponSystem.avatarSystem.UnlockGodWeaponAvatar(skin);
            while (Systems.godWeaponSystem.avatarSystem.UpgradeGodWeapon(skin))
            {
            }

            Systems.godWeaponSystem.avatarSystem.EquipGodWeapon(skin);
        }
    }

    private static void WearRingAndToys()
    {
        // The last row of the table is taken for the ring; intensifying it goes on from RingLevel
        // until refused.
        var ring = RingProxy.GetInstance().AddRing(Rows<RingTableData>.All[^1].id, RingLevel, []);
        Systems.ringSystem.EquipRing(ring);
        while (Systems.ringSystem.IntensifyRing(ring))
        {
        }

        foreach (var kind in Rows<ToyTemplate>.All)
        {
            var toy = ToyProxy.GetInstance().AddToy(kind.ID, ToyQuality.Highest)!;
            Systems.toySystem.ToyLvUpMax(toy.InstanceId);
            Systems.toySystem.EquipToy(toy.InstanceId, kind.Lead);
        }
    }

    private static void RaiseSpirits()
    {
        var holy = HolyRuntime.Current;
        // HolyRefusal.None means that the step succeeded, so the loop runs on as long as either a
        // level or a stage was gained.
        while (holy.LevelUp() is HolyRefusal.None || holy.StageUp() is HolyRefusal.None)
        {
        }

        foreach (var spirit in holy.mystics)
        {
            spirit.piece += Pieces;
            spirit.Compose();
            while (spirit.LevelUp() is HolyRefusal.None || spirit.StarUp() is HolyRefusal.None)
            {
            }
        }

        // Fills the slots from the end of the list and stops at the shorter of the two: with 5
        // spirits and 3 slots, slots 0, 1 and 2 get the spirits at 4, 3 and 2.
        for (var slot = 0; slot < HolyProxy.SlotCount && slot < holy.mystics.Count; slot++)
        {
            holy.SetPresence(slot, holy.mystics[^(slot + 1)].id);
        }
    }

    /// <summary>
    /// The position of a page in Proficiencies also selects its cache in PfCacheDatas, so both must
    /// keep the same order. An item whose maximum is 0 is passed over before LvUp is called.
    /// </summary>
    private static void GrowMastery()
    {
        foreach (var (index, page) in Systems.Proficiencies.Index())
        {
            foreach (var id in page.ItemIDs)
            {
                while (GameServer.GetInstance().TableCache.PfCacheDatas[index].GetMaxLevelNumber(id) > 0 && page.LvUp(id))
                {
                }
            }
        }
    }

    private static void RaiseKnowledge()
    {
        var research = ResearchProxy.GetInstance();
        foreach (var study in StudyCacheData.Current.StudyIDs)
        {
            // Goes up one level at a time because AddValue is told each level reached; a single
            // jump would leave out the levels between.
            while (research.GetLevel(study) < StudyCacheData.Current.GetMaxLevel(study))
            {
                research.AddLevel(study, 1);
                Systems.Research.AddValue(study, research.GetLevel(study));
            }
        }

        GrowMastery();
        var traits = TraitProxy.GetInstance().GetData();
        // Count is taken anew in each turn, so this relies on the data showing the traits just
        // added. The zeros are placeholders that the next loop overwrites.
        while (traits.Count() < TraitProxy.SlotCount)
        {
            TraitProxy.GetInstance().AddTrait(0, 0);
        }

        foreach (var slot in traits)
        {
            // All slots get the same trait, the first with the highest grade, and the same combo.
            // First throws if no combo is a combo skill.
            slot.TraitID = Rows<TraitTableData>.All.MaxBy(trait => trait.Grade_type)!.ID;
            slot.ComboID = Rows<TraitCombo>.All.First(combo => UITraitHelper.IsComboSkill(combo.ID)).ID;
        }

        // The slots were written directly, so the values drawn from them are refreshed afterwards.
        Systems.Trait.RefreshValue();
        foreach (var avatar in HeadProxy.GetInstance().tableDatas.Values)
        {
            HeadProxy.GetInstance().AddAvatar(avatar.avatarType, avatar.id);
        }
    }
}
