/*
 * Compares the level wanted now with the one applied on each update, and swaps the bonus only when
 * they differ.
 */
namespace Game.Battle;

/// <summary>Gives an attribute bonus by its level while its trigger holds.</summary>
public sealed class PropertyModifyAura(SkillData row) : SkillAura(row)
{
    /// <summary>
    /// Removal works out the bonus anew from this level and hands it to this provider, so it
    /// matches what was added even after Level has changed.
    /// </summary>
    private (SkillBuffSystem Provider, int Level)? _applied;

    public override void OnUpdate()
    {
        int? level = TriggerHolds() ? Level : null;
        if (level == _applied?.Level)
        {
            return;
        }

        OnCleanUp();
        if (level is { } newLevel)
        {
            _applied = (Battlefield.Systems.skillBuffSystem, newLevel);
            _applied.Value.Provider.AddSkillBuff(skillData, auraData.array, Bonus(newLevel));
        }
    }

    public override void OnCleanUp()
    {
        if (_applied is var (provider, level))
        {
            _applied = null;
            provider.RemoveSkillBuff(skillData, auraData.array, Bonus(level));
        }
    }

    private OperationData Bonus(int level) => auraData.GetAruaValue(VariableType.BUFF_VALUE, level);
}
