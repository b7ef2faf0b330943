using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>Where other features plug into a fight. Each hook starts with the answer for a player without that feature.</summary>
public sealed class BattleHooks : SingletonObject<BattleHooks>
{
    /// <summary>Raised while skills are being tested, with the skill of every hit, its damage and how that came about.</summary>
    public event Action<SkillData, OperationData, string>? TestedHit;

    /// <summary>Raised when a role's unit is complete, outside the themed activity; what is put on its nodes ends with them.</summary>
    public event Action<RoleSprite>? RoleCreated;

    /// <summary>The factor on all damage of roles, from the constellation tower.</summary>
    public Func<OperationData> RoleDamageFactor { get; set; } = static () => OperationData.One;

    /// <summary>Adds a hit to the total of a damage level; answers whether a stage was passed and how much the boss grows.</summary>
    public Func<OperationData, (bool StagePassed, float Scale)> AddTotalDamage { get; set; } = static _ => (false, 0);

    /// <summary>The normal attacks of the equipped god weapon, which replace the role's own.</summary>
    public Func<int[]?> GodWeaponNormalAttacks { get; set; } = static () => null;

    /// <summary>Whether a role without HP really falls; false when another member of the team has taken over its unit.</summary>
    public Func<RoleSprite, bool> OnRoleWillDying { get; set; } = static _ => true;

    /// <summary>How hard the running event makes the fights that grow with it.</summary>
    public Func<int> EventLevelMode { get; set; } = static () => 0;

    /// <summary>Shows a player who has lost a level of this type how to get stronger, and calls back when that is read.</summary>
    public Action<int, Action?> ShowDefeat { get; set; } = static (_, onClose) => onClose?.Invoke();

    /// <summary>Who shows and explains the spirits' skills on the main line, and who in the themed activity.</summary>
    public IMysticSkillSource? MysticSkills { get; set; }

    public IMysticSkillSource? ThemeMysticSkills { get; set; }

    /// <summary>The spirits' skills, which go off by themselves in turn.</summary>
    public HolySkillCaster SpiritSkills { get; } = new();

    /// <summary>Makers of what lives as long as one run of a level; see <see cref="AILogicManager"/>.</summary>
    public List<Func<ILevelComponent>> LevelComponents { get; } = [];

    /// <summary>Whether the damage is what counts here, so that a target's health has no end.</summary>
    internal static bool CountsDamage => Battlefield.Level?.LevelType
        is LEVEL_TYPE_ROKECT or LEVEL_TYPE_DESTROYBUILDING or LEVEL_TYPE_BlocWar or LEVEL_TYPE_UnionBoss;

    internal void ReportRoleCreated(RoleSprite role) => RoleCreated?.Invoke(role);

    internal void ReportTestedHit(SkillData skill, OperationData loss, string breakdown) => TestedHit?.Invoke(skill, loss, breakdown);

    internal void ReportTeamDamage(BaseSprite target, OperationData loss)
    {
        switch (Battlefield.Level?.LevelType)
        {
            case LEVEL_TYPE_ROKECT or LEVEL_TYPE_DESTROYBUILDING:
                AddTotalDamage(loss);
                break;
            case LEVEL_TYPE_BlocWar or LEVEL_TYPE_UnionBoss:
                GrowRaidBoss(target, AddTotalDamage(loss));
                break;
        }
    }

    private static void GrowRaidBoss(BaseSprite boss, (bool StagePassed, float Scale) growth)
    {
        if (growth.Scale > 0)
        {
            boss.go.SetScale(growth.Scale + 1);
        }

        if (growth.StagePassed && boss.skillManager is { } skills && skills.GetSkill(SkillManager.BossEffectSkillID) == null)
        {
            skills.EquipSkill(SkillManager.BossEffectSkillID);
        }
    }
}
