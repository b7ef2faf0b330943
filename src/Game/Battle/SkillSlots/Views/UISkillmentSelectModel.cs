namespace Game.Battle;

/// <summary>The skill that was tapped on the skill screen, and what that screen does to equip it or take it off.</summary>
public sealed class UISkillmentSelectModel(int skillId, Action<int> toggle) : UIModel
{
    public int SkillId { get; } = skillId;

    public Action<int> Toggle { get; } = toggle;
}
