namespace Game.Battle;

/// <summary>Holds while a sequential skill of the unit is running or queued.</summary>
public sealed class ConditionIsReleaseingSkill : ConditionBase
{
    protected override bool Condition() => Owner.skillManager?.InSkillRelease() ?? false;
}
