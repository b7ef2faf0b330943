using static Game.Config.GameConstants;
using ActivityType = Game.Events.Sprint.SprintTimeProxy.ActivityType;

namespace Economy;

/// <summary>What the <see cref="Shopper"/> does with tasks, summons and the later ways of growing.</summary>
public static class Collector
{
    private static SystemsManager Systems => SystemsManager.GetInstance();

    public static void UseRewards()
    {
        ClaimTasks();

        // Before the summons, which take all the diamonds that are left.
        When(SystemIds.Wings, GrowWings);
        When(SystemIds.GodWeapons, ForgeWeapon);
        Summon();
        When(SystemIds.Illustrations, () => Each(Rows<IllustrationTableData>.All, entry => Systems.Illustration.LevelUp(entry.Id)));
        When(SystemIds.Collections, LightStars);
        When(SystemIds.Proficiency, () => Each(Systems.Proficiencies, page => Each(page.ItemIDs, id => page.LvUp(id))));
        WhenNotSaving(SystemIds.Remains, ActivityType.Remmant, GrowRelics);
        WhenNotSaving(SystemIds.Traits, ActivityType.Purchase, RollTraits);
        WhenNotSaving(SystemIds.Stronghold, ActivityType.Gem, () => new SacrificeTray().OfferAll());
        When(SystemIds.Toys, CareForToys);
        When(SystemIds.SocketGems, () => Systems.socketGemSystem.QuickWear());
    }

    /// <summary>
    /// This player leaves the street for no mode, so a third of a day's prizes from them is simply handed over each visit.
    /// </summary>
    public static void TakePrizesOfModes(int level)
    {
        Give(CURRENCY_TYPE_DIAMOND, 100 + 3 * level);
        When(SystemIds.Remains, () => Give(CURRENCY_TYPE_REMAINS, 4 * level));
        When(SystemIds.Dungeon4, () => Give(CURRENCY_TYPE_PECULIARITY, level * level / 180));
        When(SystemIds.ConstellationTower, () =>
        {
            Each(CURRENCY_TYPE_GODWEAPON_GROUP.Values, seal => Give(seal, 5));
            Give(CURRENTY_TYPE_GOD_WEAPON_ALL, 2);
        });
    }

    private static void Give(int currency, long amount) => CoinProxy.GetInstance().Gain(currency, amount, CurrencyObtainPass.GM);

    private static void When(string systemId, Action action)
    {
        if (SystemManagement.IsSystemOpen(systemId))
        {
            action();
        }
    }

    private static void WhenNotSaving(string systemId, ActivityType sprint, Action action)
    {
        if (!SprintSaver.IsAwaited(sprint))
        {
            When(systemId, action);
        }
    }

    private static void Each<T>(IEnumerable<T> things, Action<T> action) => things.ToList().ForEach(action);

    private static void ClaimTasks()
    {
        var tasks = TaskSystem.GetInstance();
        while (tasks.CollectMainTaskAward() || (AsksForAMode(tasks.GetCurrentTaskTableData()) && tasks.RollNextTask()))
        {
        }

        Each(AllTaskProxy.GetInstance().GetCompletedIdListOfModule(TaskModuleEnum.DailyTask),
            id => tasks.CollectDailyTaskAward(id, default));
    }

    // Skipped without pay, because this player leaves the street for no mode.
    private static bool AsksForAMode(TaskTableData? task) => task?.taskType switch
    {
        null or TaskTypeEnum.IntensifyAttribute or TaskTypeEnum.TheNumberOfEnemiesDefeated or TaskTypeEnum.IntensifyColossus
            or TaskTypeEnum.TotleTimesOfSummonEquip or TaskTypeEnum.TotleTimesOfSummonSkill or TaskTypeEnum.TotleTimesOfSummonPartner
            or TaskTypeEnum.TimesOfCompleteResearch => false,
        TaskTypeEnum.PassSpecifiedLevel => LevelCatalogue.TypeOf(task.taskCondition_1) != LEVEL_TYPE_MAIN,
        _ => true,
    };

    // Diamonds go to the machine whose sprint is running, or else to the one that has been used least.
    private static void Summon()
    {
        var summons = SummonSystem.GetInstance();
        var open = SummonKind.All.Where(kind => kind.IsOpen).ToList();
        var isSprinting = open.Any(SprintSaver.IsCounted);
        foreach (var kind in open.OrderBy(kind => SummonProxy.GetInstance().GetSummonTotleTimes(kind.PropType)))
        {
            var size = summons.IsFreeSummon(kind.PropType, kind.Large) ? kind.Large : kind.Small;
            var isWorthIt = kind.IsToy || !isSprinting || SprintSaver.IsCounted(kind);
            if (size == kind.Large || (isWorthIt && summons.TokenIsEnough(size)))
            {
                summons.Summon(kind.PropType, size, notifyUI: false);
            }
        }
    }

    private static void LightStars() =>
        Each(Rows<CollectionTableData>.All.Select(hero => hero.id).Where(Systems.CollectionBuffSystem.CanLight),
            Systems.CollectionBuffSystem.Light);

    private static void GrowRelics()
    {
        var relics = Systems.Remain;
        relics.DrawRemain();
        var cheap = relics.GetUnlockedRemains()
            .Where(relic => relics.IsAllRemainsObtained() || relics.GetUpgradePrice(relic.id) * 20 < relics.GetDrawPrice());
        Each(cheap, relic => relics.UpgradeRemain(relic.id));
    }

    // Good ones are kept, but for the worst, which may always become better.
    private static void RollTraits()
    {
        static int Grade(RTSTraitItem slot) => Rows<TraitTableData>.Get(slot.TraitID).Grade_type;

        var slots = TraitProxy.GetInstance().GetData().ToList();
        var worst = slots.MinBy(Grade);
        slots.ForEach(slot => slot.IsLock = slot != worst && Grade(slot) >= 5);
        Systems.Trait.Roll();
    }

    // Three of a kind make a better one. Every hero carries one, and the leader the best.
    private static void CareForToys()
    {
        var (toys, store) = (Systems.toySystem, ToyProxy.GetInstance());
        while (store.Toys.Where(toy => toy.Quality < ToyQuality.Highest).GroupBy(toy => toy.Quality)
            .FirstOrDefault(alike => alike.Count() > 2)?.Select(toy => toy.InstanceId).ToList() is [var kept, var second, var third, ..])
        {
            toys.MergeToy(kept, second, third);
        }

        var carriers = RoleRoster.ByGrowth(Player.GetInstance().CurrentRoleID).Where(hero => hero.IsOwned).Select(hero => hero.RoleID);
        foreach (var (hero, toy) in carriers.Zip(store.Toys.OrderByDescending(toy => toy.Quality).ToList()))
        {
            if (toy.RoleId != hero)
            {
                toys.EquipToy(toy.InstanceId, hero);
            }

            toys.ToyLvUpMax(toy.InstanceId);
        }
    }

    private static void GrowWings()
    {
        var wings = Systems.wingSystem;
        while (wings.AddExp() != WingSystem.Refused || (wings.EnableUpstage() && wings.Upstage()))
        {
        }
    }

    private static void ForgeWeapon()
    {
        var weapon = GodWeaponProxy.GetInstance();
        Each(GodWeaponTableDatas.Parts.Where(part => weapon.EnableUpLevelCurrency(part)), part => weapon.UpLevel(part));
        weapon.UpStage();
    }
}
