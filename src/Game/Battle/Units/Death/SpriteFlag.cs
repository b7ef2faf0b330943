namespace Game.Battle;

/// <summary>The skills that have hit a unit since the <see cref="SpriteFlagCenter"/> last looked.</summary>
public sealed class SpriteFlag
{
    public HashSet<int> AttackingSkillIDs { get; } = [];

    public void DamagedBySkill(int skillId) => AttackingSkillIDs.Add(skillId);

    public void Reset() => AttackingSkillIDs.Clear();
}
