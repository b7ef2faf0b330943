/*
 * Turns lit stars and owned heroes into attribute contributions, and puts the skills of awake
 * spirits into four battle slots. Init empties the slots, sums the bonuses and listens for
 * changes: new heroes, promotions and lit stars go through UpdateValidBuff, which sums anew and
 * fills the slots, while a level-up only sums. CheckSkills hands the slots to the battle on
 * entering a level. The star counts come from CollectionProxy, and nothing is contributed while
 * the system is closed.
 */
using Game.Events.Holy;

namespace Game.Growth;

/// <summary>Constellations: bonuses for owned heroes and lit stars, and the spirits whose skills join the fight.</summary>
public sealed class CollectionBuffSystem() : BaseSystem(SystemType_AttributeRelated.CollectionBuffSystem), IMysticSkillSource
{
    private const int EmptySlot = -1;
    private const int ListedAttributes = 2;

    /// <summary>
    /// CheckSkills hands this array to the battle hooks, and the slots are overwritten in place.
    /// EmptySlot marks one without a skill.
    /// </summary>
    private readonly int[] _equippedSkills = [EmptySlot, EmptySlot, EmptySlot, EmptySlot];

    public bool IsOpen => SystemManagement.IsSystemOpen(SystemIds.Collections);

    private static CollectionProxy Store => CollectionProxy.GetInstance();

    private static RoleSystem Roles => SystemsManager.GetInstance().roleSystem;

    private static IReadOnlyList<CollectionGroupTableData> Groups => Rows<CollectionGroupTableData>.All;

    /// <summary>
    /// Constellations with a spirit and enough lit stars, in table order: with a threshold of 10,
    /// nine stars leave it asleep and ten wake it. The query is lazy, so each use counts the stars
    /// afresh.
    /// </summary>
    private IEnumerable<CollectionGroupTableData> AwakeGroups =>
        Groups.Where(group => group.Spirit != null && GetStarCount(group.id) >= GetUnLockStarCount(group.id));

    /// <summary>The heroes of a constellation.</summary>
    public static IReadOnlyList<int> GetHeroIdsByGroup(int group) => TableCache.Get<HeroGroups>().Heroes.GetValueOrDefault(group) ?? [];

    /// <summary>How many lit stars wake the spirit.</summary>
    public static int GetUnLockStarCount(int group) => Rows<CollectionGroupTableData>.Get(group).MagicElfUnlockStar;

    /// <summary>
    /// Reads the other player's own data, as the store holds only this player's stars. Missing data
    /// or a missing hero counts as 0, and an entry for star 0 is not counted even if it is lit.
    /// </summary>
    public static int GetOtherPlayerStarCount(int group, Constellation other) => GetHeroIdsByGroup(group).Sum(hero =>
        other.Data.Data?.GetValueOrDefault(hero)?.Data?.Count(star => star is { Key: >= 1, Value: CollectionProxy.Lit }) ?? 0);

    /// <summary>
    /// Puts the test of AwakeGroups to the other player's stars, and passes the count on with each
    /// spirit.
    /// </summary>
    public static IEnumerable<(CollectionMagicelfTableData Spirit, int Stars)> GetMysticSkillIdsByOtherPlayer(Constellation other) =>
        from constellation in Groups
        let stars = GetOtherPlayerStarCount(constellation.id, other)
        where constellation.Spirit != null && stars >= constellation.MagicElfUnlockStar
        select (constellation.Spirit!, stars);

    public override void Init()
    {
        InitParameters();
        // AddSkill writes only as many slots as there are awake spirits, so without this a skill
        // from an earlier Init would stay in the rest.
        Array.Fill(_equippedSkills, EmptySlot);
        var scope = SingletonManager.UserScope;
        MSG_Collection_HeroState.Listen(scope, UpdateValidBuff);
        MSG_ROLE_OBTAIN_ROLE.Listen(scope, _ => UpdateValidBuff());
        MSG_ROLE_PROMOTE_DONE.Listen(scope, _ => UpdateValidBuff());
        MSG_ROLE_COMMON_LEVEL_UP.Listen(scope, (_, _, _) => ReCalculateBuffParameters());
        // While the system is closed SumBonuses contributes nothing, so its opening has to trigger
        // a new sum; otherwise the bonuses would wait for the next change to a hero or star.
        if (!IsOpen)
        {
            SystemManagement.WhenOpen(SystemIds.Collections, scope, ReCalculateBuffParameters);
        }
    }

    public override void InitParameters()
    {
        base.InitParameters();
        SumBonuses();
    }

    /// <summary>The lit stars of a constellation, which are its level.</summary>
    public int GetStarCount(int group)
    {
        // By index, since running auras ask for their levels in every frame.
        var (heroes, stars) = (GetHeroIdsByGroup(group), 0);
        for (var i = 0; i < heroes.Count; i++)
        {
            stars += Store.CountLights(heroes[i]);
        }

        return stars;
    }

    /// <summary>What the lit stars give, as far as it is listed; the third attribute only counts.</summary>
    public IEnumerable<TableAttributeValue> GetAttributeAdditionByGroup(int group) =>
        BonusesOfStars(group).Take(ListedAttributes).Where(bonus => bonus.Mark.IsValid);

    /// <summary>What each hero of a constellation gives: nothing until it is owned.</summary>
    public IEnumerable<(int RoleID, TableAttributeValue Bonus)> GetHeroAttributeAdditionByGroup(int group) =>
        GetHeroIdsByGroup(group).Select(hero => Calculate_HavingBonusByHero(hero) is var bonus && Roles.ProxyLogic.IsOwnThisRole(hero)
            ? (hero, bonus)
            : (hero, bonus with { Value = 0 }));

    /// <summary>The first bonus for owning a hero, at its level, which is 0 for one who is still wanted.</summary>
    public TableAttributeValue Calculate_HavingBonusByHero(int roleID) =>
        CollectionTableDatas.GetHavingBonus(roleID, Roles.GetRole_Level_Exp(roleID).Level)[0];

    /// <summary>
    /// Looks only at the star of the current promotion: at promotion 3, star 3 decides, and Light
    /// then lights 1 to 3. A promotion of 0 gives false, as there is no star to light.
    /// </summary>
    public bool CanLight(int roleID) =>
        Roles.ProxyLogic.GetRolePormotionLevel(roleID) is >= 1 and var stars && Store.GetLight(roleID, stars) != CollectionProxy.Lit;

    public bool HasNews(int roleID) => CanLight(roleID) || Roles.CanMerge(roleID);

    public bool CanCollectionRole() => IsOpen && Rows<CollectionTableData>.All.Any(hero => HasNews(hero.id));

    /// <summary>
    /// The system is passed in as an argument, so the static lambda captures nothing and needs no
    /// new closure for each call.
    /// </summary>
    public bool CanCollectionRoleOnlyGroup(int group) =>
        GetHeroIdsByGroup(group).Exists(this, static (hero, collections) => collections.HasNews(hero));

    /// <summary>Lights every star that the hero has earned.</summary>
    public void Light(int roleID)
    {
        for (var star = 1; star <= Roles.ProxyLogic.GetRolePormotionLevel(roleID); star++)
        {
            Store.SetLightState(roleID, star);
        }

        var group = Rows<CollectionTableData>.Get(roleID).GroupID;
        // Counted after the loop, so the broadcast carries the new total. The message posted next
        // leads to UpdateValidBuff, which renews the bonuses and the skills.
        BroadcastNewsProxy.GetInstance().CollectionStar(group, GetStarCount(group));
        MSG_Collection_HeroState.Post();
    }

    /// <summary>
    /// Unlike InitParameters, this also calls ReportAll, and only after the sums are renewed, so
    /// that the report follows the new values.
    /// </summary>
    public void ReCalculateBuffParameters()
    {
        SumBonuses();
        ReportAll();
    }

    /// <summary>
    /// Only the first skill of an awake spirit is matched; a second skill or a sleeping spirit
    /// gives null. The position plays no part in the search.
    /// </summary>
    public string? GetSkillIcon(int position, int skillID) =>
        AwakeGroups.FirstOrDefault(group => group.Spirit!.skill1 == skillID)?.Spirit!.skillIcon;

    /// <summary>The first, second, ... constellation; -1 past the last.</summary>
    public static int GetGroupId(int slotIndex) => Groups.ElementAtOrDefault(slotIndex)?.id ?? -1;

    /// <summary>
    /// Position 0 means the first awake spirit, or the first constellation if none is awake. Past
    /// the last constellation GetGroupId answers -1, which fails the test, and nothing opens.
    /// </summary>
    public void OpenDetails(int position)
    {
        // The skill buttons hold the awake spirits, which need not be those of the first constellations.
        if ((AwakeGroups.ElementAtOrDefault(position)?.id ?? GetGroupId(position)) is > 0 and var group)
        {
            UIManager.GetInstance().Open<UICollectionInfoView>(new UICollectionInfoModel(group));
        }
    }

    [GameStep(GamePhase.Start, 20)]
    internal static void Join()
    {
        var button = RoleFeatures.GetInstance().Collection;
        button.ViewName = nameof(UICollectionView);
        // The system is looked up each time the callback runs, rather than held from the start of
        // the game.
        button.HasNews = () => SystemsManager.GetInstance().CollectionBuffSystem.CanCollectionRole();
        SkillLevels.GetInstance().Register(SystemEnum.PET, SpiritSkillLevel);
    }

    [GameStep(GamePhase.LevelEntering, 9)]
    internal static void CheckSkills()
    {
        var collections = SystemsManager.GetInstance().CollectionBuffSystem;
        // The hooks are set before AddSkill runs, because AddSkill ends by posting the refresh
        // message, and whoever answers it should find them in place.
        BattleHooks.GetInstance().MysticSkills = collections;
        BattleHooks.GetInstance().SpiritSkills.SetSkills(collections._equippedSkills);
        collections.AddSkill();
    }

    // The skill of a sanctuary spirit names itself as the source of its level, that of a constellation names the group.
    private static int SpiritSkillLevel(int relevantId) => HolyProxy.GetInstance().runtime?.GetSkillLevel(relevantId) is > 0 and var level
        ? level
        : Math.Max(1, SystemsManager.GetInstance().CollectionBuffSystem.GetStarCount(relevantId));

    /// <summary>
    /// IDs of 0 and below are skipped, so a spirit need not have both skills.
    /// </summary>
    private static void EquipSkill(int skillId)
    {
        if (skillId > 0)
        {
            SystemsManager.GetInstance().skillmentSystem.EquipBySystem(skillId);
        }
    }

    private void UpdateValidBuff()
    {
        ReCalculateBuffParameters();
        AddSkill();
    }

    private void AddSkill()
    {
        // Slots go to the first four awake spirits in table order; with five awake, the fifth
        // equips nothing. The second skill is equipped as well but takes no slot.
        foreach (var (slot, spirit) in AwakeGroups.Select(group => group.Spirit!).Take(_equippedSkills.Length).Index())
        {
            _equippedSkills[slot] = spirit.skill1;
            EquipSkill(spirit.skill1);
            EquipSkill(spirit.skill2);
        }

        // Posted once, after the loop, and also when no spirit is awake.
        MSG_SKILL_MYSTIC_REFRESH.Post();
    }

    private void SumBonuses()
    {
        // Clearing first makes a repeated call replace the contributions instead of adding to
        // them, and leaves none while the system is closed.
        ClearContributions();
        if (!IsOpen)
        {
            return;
        }

        // Bonuses for owning depend on the hero's level, which is why Init listens for level-ups
        // as well as for new heroes. Both queries run only in the loop below.
        var forStars = Groups.SelectMany(group => BonusesOfStars(group.id));
        var forOwning = Rows<CollectionTableData>.All.Where(hero => Roles.ProxyLogic.IsOwnThisRole(hero.id))
            .SelectMany(hero => CollectionTableDatas.GetHavingBonus(hero.id, Roles.GetRole_Level_Exp(hero.id).Level));
        foreach (var (mark, value) in forStars.Concat(forOwning).Where(bonus => bonus.Mark.affectedRoleType >= 1))
        {
            Contribute(mark, value);
        }
    }

    /// <summary>
    /// The star count serves as the level: 12 lit stars ask for level 12. Without such a row, the
    /// constellation gives no bonuses.
    /// </summary>
    private TableAttributeValue[] BonusesOfStars(int group) =>
        CollectionTableDatas.GetCollectionLvTableData(group, GetStarCount(group))?.markAndValues ?? [];

    // Red points ask for these all the time.
    private sealed class HeroGroups : ITableCache
    {
        /// <summary>
        /// A constellation without heroes has no key here, which is why GetHeroIdsByGroup falls
        /// back on an empty list.
        /// </summary>
        public Dictionary<int, int[]> Heroes { get; private set; } = [];

        public void CacheConfig() => Heroes = Rows<CollectionTableData>.All
            .GroupBy(hero => hero.GroupID, hero => hero.id).ToDictionary(heroes => heroes.Key, heroes => heroes.ToArray());
    }
}
