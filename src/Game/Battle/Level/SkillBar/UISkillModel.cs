namespace Game.Battle;

/// <summary>Whose skills the bar shows; without arguments they are the player's on the main line.</summary>
public sealed class UISkillModel : UIModel
{
    public bool IsActivityThemeLevel { get; init; }

    /// <summary>The slots of the player in a replayed fight, which can only be watched.</summary>
    public IReadOnlyList<SkillSlot>? StorySlots { get; init; }

    public bool IsStory => StorySlots != null;

    public IReadOnlyList<SkillSlot> Slots => StorySlots ?? Skills.Slots;

    public IMysticSkillSource? Mystic => IsActivityThemeLevel ? Hooks.ThemeMysticSkills : Hooks.MysticSkills;

    public bool CanSwitchAuto => IsActivityThemeLevel ? Skills.GetSkillIds().Count > 0 : SystemManagement.IsSystemOpen(SystemIds.Skills);

    /// <summary>The saved position of the auto switch.</summary>
    public bool AutoRelease
    {
        get => IsActivityThemeLevel ? Battlefield.Theme.AutoReleaseSkill : Player.GetInstance().Skill_autoRelease;
        set
        {
            if (IsActivityThemeLevel)
            {
                Battlefield.Theme.AutoReleaseSkill = value;
                return;
            }

            Player.GetInstance().SetAutoReleaseSkill(value);
        }
    }

    private static BattleHooks Hooks => BattleHooks.GetInstance();

    private SkillmentProxyLogic Skills =>
        (IsActivityThemeLevel ? Battlefield.Theme.Systems : SystemsManager.GetInstance()).skillmentSystem.ProxyLogic;
}
