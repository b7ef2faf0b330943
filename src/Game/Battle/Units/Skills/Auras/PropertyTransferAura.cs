/*
 * Remembers what it last added and where, so that a changed value replaces the old bonus instead
 * of piling up on it.
 */
namespace Game.Battle;

/// <summary>Passes one attribute of the main role on to another attribute, and follows it as it changes.</summary>
public sealed class PropertyTransferAura(SkillData row) : SkillAura(row)
{
    private SkillBuffSystem? _provider;
    private OperationData _lastPropertyValue;

    public override void OnUpdate()
    {
        var value = Battlefield.MainRoleProperty?[auraData.propertyId] ?? OperationData.Zero;
        if (auraData.calcType == CalcType.PERCENTAGE)
        {
            // Only the part above one is passed on: 1.25 gives 0.25, and 0.8 gives zero.
            value = OperationData.Max(value - OperationData.One, OperationData.Zero);
        }

        // Zero is also the starting value, so nothing is added until there is something to pass
        // on.
        if (value == _lastPropertyValue)
        {
            return;
        }

        OnCleanUp();
        _provider = Battlefield.Systems.skillBuffSystem;
        _provider.AddSkillBuff(skillData, auraData.mark, value);
        _lastPropertyValue = value;
    }

    public override void OnCleanUp()
    {
        _provider?.RemoveSkillBuff(skillData, auraData.mark, _lastPropertyValue);
        _provider = null;
        _lastPropertyValue = OperationData.Zero;
    }
}
