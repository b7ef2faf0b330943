/*
 * Keeps the bonuses in force in one list and derives two results from it for each pair of role
 * type and attribute: a record of them all, and capacity parameters that leave out skills whose
 * skillPowerType is not 0. Adding or removing changes the list first, then Refresh rebuilds that
 * one pair and reports it.
 */
namespace Game.Battle;

/// <summary>The attribute provider through which auras and buffs give and withdraw their bonuses.</summary>
public sealed class SkillBuffSystem() : BaseSystem(SystemType_AttributeRelated.SkillBuffSystem)
{
    // Slots are summed afresh from what is in force: subtracting would leave rounding errors behind for good.
    private readonly List<Bonus> _bonuses = [];

    public override void InitParameters()
    {
        base.InitParameters();
        _bonuses.Clear();
    }

    public override AttributeFormulaParameters? GetAttributeCapacityParameters(int roleType, int attributeID, object? flexibleArgs) =>
        CapacityParametersDic.GetValueOrDefault((roleType, attributeID));

    public void AddSkillBuff(SkillData config, AttributeParametersMark mark, OperationData value)
    {
        // An invalid mark never enters the list, so removal needs no such check: it simply finds
        // nothing.
        if (mark.IsValid)
        {
            _bonuses.Add(new Bonus(mark, value, config.skillPowerType == 0));
            Refresh(mark.Key);
        }
    }

    public void RemoveSkillBuff(SkillData config, AttributeParametersMark mark, OperationData value)
    {
        // The bonus is found by comparing its members, so mark, value and skillPowerType must
        // equal those it was added with. Of two equal bonuses, one call withdraws one.
        if (_bonuses.Remove(new Bonus(mark, value, config.skillPowerType == 0)))
        {
            Refresh(mark.Key);
        }
    }

    public void AddSkillBuff(SkillData config, IReadOnlyList<AttributeParametersMark> marks, OperationData value)
    {
        for (var i = 0; i < marks.Count; i++)
        {
            AddSkillBuff(config, marks[i], value);
        }
    }

    public void RemoveSkillBuff(SkillData config, IReadOnlyList<AttributeParametersMark> marks, OperationData value)
    {
        for (var i = 0; i < marks.Count; i++)
        {
            RemoveSkillBuff(config, marks[i], value);
        }
    }

    private void Refresh((int RoleType, int AttributeID) key)
    {
        if (!CapacityParametersDic.TryGetValue(key, out var capacity))
        {
            CapacityParametersDic[key] = capacity = AttributeFormulaParameters.GetInstance(key.AttributeID, SystemType);
        }

        var record = Record(key);
        // Both must be reset before the loop, which adds the pair's whole list again; otherwise
        // older bonuses would count twice.
        record.Reset(key.AttributeID, SystemType);
        capacity.Reset(key.AttributeID, SystemType);
        foreach (var bonus in _bonuses)
        {
            if (bonus.Mark.Key != key)
            {
                continue;
            }

            record.Add(bonus.Mark.parameterType, bonus.Value);
            if (bonus.CountsForCapacity)
            {
                capacity.Add(bonus.Mark.parameterType, bonus.Value);
            }
        }

        Report(key.RoleType, key.AttributeID);
    }

    private readonly record struct Bonus(AttributeParametersMark Mark, OperationData Value, bool CountsForCapacity);
}
