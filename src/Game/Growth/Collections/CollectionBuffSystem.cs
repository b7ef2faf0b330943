using Game.Events.Holy;

namespace Game.Growth;

/// <summary>Constellations: bonuses for owned heroes and lit stars, and the spirits whose skills join the fight.</summary>
public sealed class CollectionBuffSystem() : BaseSystem(SystemType_AttributeRelated.CollectionBuffSystem), IMysticSkillSource
{
    private const int EmptySlot = -1;

    private readonly int[] _equippedSkills = [EmptySlot, EmptySlot, EmptySlot, EmptySlot];

    public bool IsOpen => SystemManagement.IsSystemOpen(SystemIds.Collections);

    private static CollectionProxy Store => CollectionProxy.GetInstance();

    private static RoleSystem Roles => SystemsManager.GetInstance().roleSystem;

    private static IReadOnlyList<CollectionGroupTableData> Groups => Rows<CollectionGroupTableData>.All;

    private IEnumerable<CollectionGroupTableData> AwakeGroups =>
        Groups.Where(group => group.Spirit != null && GetStarCount(group.id) >= group.MagicElfUnlockStar);

    public static IEnumerable<(CollectionMagicelfTableData Spirit, int Stars)> GetMysticSkillIdsByOtherPlayer(Constellation other) =>
        from constellation in Groups
        let stars = constellation.Heroes.Sum(hero =>
            other.Data.Data?.GetValueOrDefault(hero.id)?.Data?.Count(star => star is { Key: >= 1, Value: CollectionProxy.Lit }) ?? 0)
        where constellation.Spirit != null && stars >= constellation.MagicElfUnlockStar
        select (constellation.Spirit!, stars);

    public override void Init()
    {
        InitParameters();
        Array.Fill(_equippedSkills, EmptySlot);
        var scope = SingletonManager.UserScope;
        MSG_Collection_HeroState.Listen(scope, UpdateValidBuff);
        MSG_ROLE_OBTAIN_ROLE.Listen(scope, _ => UpdateValidBuff());
        MSG_ROLE_PROMOTE_DONE.Listen(scope, _ => UpdateValidBuff());
        MSG_ROLE_COMMON_LEVEL_UP.Listen(scope, (_, _, _) => ReCalculateBuffParameters());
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

    public int GetStarCount(int group) =>
        Rows<CollectionTableData>.All.Where(hero => hero.GroupID == group).Sum(hero => Store.CountLights(hero.id));

    public bool CanLight(int roleID) =>
        Roles.ProxyLogic.GetRolePormotionLevel(roleID) is >= 1 and var stars && Store.GetLight(roleID, stars) != CollectionProxy.Lit;

    public bool HasNews(int roleID) => CanLight(roleID) || Roles.CanMerge(roleID);

    public bool CanCollectionRole() => IsOpen && Rows<CollectionTableData>.All.Any(hero => HasNews(hero.id));

    public bool CanCollectionRoleOnlyGroup(int group) =>
        Rows<CollectionTableData>.All.Any(hero => hero.GroupID == group && HasNews(hero.id));

    /// <summary>Lights every star that the hero has earned.</summary>
    public void Light(CollectionTableData hero)
    {
        for (var star = 1; star <= Roles.ProxyLogic.GetRolePormotionLevel(hero.id); star++)
        {
            Store.SetLightState(hero.id, star);
        }

        BroadcastNewsProxy.GetInstance().CollectionStar(hero.GroupID, GetStarCount(hero.GroupID));
        MSG_Collection_HeroState.Post();
    }

    public void ReCalculateBuffParameters()
    {
        SumBonuses();
        ReportAll();
    }

    public string? GetSkillIcon(int position, int skillID) =>
        AwakeGroups.FirstOrDefault(group => group.Spirit!.skill1 == skillID)?.Spirit!.skillIcon;

    /// <summary>The buttons hold the awake spirits first; an empty one leads to a constellation that still sleeps.</summary>
    public void OpenDetails(int position)
    {
        if (AwakeGroups.Union(Groups).ElementAtOrDefault(position) is { } group)
        {
            UIManager.GetInstance().Open<UICollectionInfoView>(new UICollectionInfoModel(group.id));
        }
    }

    [GameStep(GamePhase.Start, 20)]
    internal static void Join()
    {
        RoleFeatures.GetInstance().Collection.HasNews = () => SystemsManager.GetInstance().CollectionBuffSystem.CanCollectionRole();
        SkillLevels.GetInstance().Register(SystemEnum.PET, SpiritSkillLevel);
    }

    [GameStep(GamePhase.LevelEntering, 9)]
    internal static void CheckSkills()
    {
        var collections = SystemsManager.GetInstance().CollectionBuffSystem;
        BattleHooks.GetInstance().MysticSkills = collections;
        HolyProxy.GetInstance().SkillCaster.SetSkills(collections._equippedSkills);
        collections.AddSkill();
    }

    // The skill of a sanctuary spirit names itself as the source of its level, that of a constellation names the group.
    private static int SpiritSkillLevel(int relevantId) => HolyProxy.GetInstance().runtime?.GetSkillLevel(relevantId) is > 0 and var level
        ? level
        : Math.Max(1, SystemsManager.GetInstance().CollectionBuffSystem.GetStarCount(relevantId));

    private void UpdateValidBuff()
    {
        ReCalculateBuffParameters();
        AddSkill();
    }

    private void AddSkill()
    {
        foreach (var (slot, spirit) in AwakeGroups.Select(group => group.Spirit!).Take(_equippedSkills.Length).Index())
        {
            _equippedSkills[slot] = spirit.skill1;
            foreach (var skill in new[] { spirit.skill1, spirit.skill2 }.Where(id => id > 0))
            {
                SystemsManager.GetInstance().skillmentSystem.EquipBySystem(skill);
            }
        }

        MSG_SKILL_MYSTIC_REFRESH.Post();
    }

    private void SumBonuses()
    {
        ClearContributions();
        if (!IsOpen)
        {
            return;
        }

        var forStars = Groups.SelectMany(group => group.BonusesAt(GetStarCount(group.id)));
        var forOwning = Rows<CollectionTableData>.All.Where(hero => Roles.ProxyLogic.IsOwnThisRole(hero.id))
            .SelectMany(hero => hero.HavingBonuses(Roles.GetRole_Level_Exp(hero.id).Level));
        foreach (var (mark, value) in forStars.Concat(forOwning).Where(bonus => bonus.Mark.affectedRoleType >= 1))
        {
            Contribute(mark, value);
        }
    }
}
