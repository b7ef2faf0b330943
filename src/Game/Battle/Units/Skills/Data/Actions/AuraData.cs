/*
 * Reads an aura's numbers from the skill row. The Param columns mean something different for each
 * aura type, so the constructor fills only the members of the row's own type and the others keep
 * their defaults. GetAruaValue then works out the value at a level, for StrengthenAura as well as
 * for SkillData.GetValue.
 */
namespace Game.Battle;

/// <summary>A lasting change of numbers; which members count depends on <see cref="auraType"/>.</summary>
public sealed class AuraData : ISkillSubData
{
    public AuraData(TableDatas.RowHandle row)
    {
        auraType = (AuraType)row.Int("Param0");
        switch (auraType)
        {
            case AuraType.STRENGTHEN_SKILL:
                var (variables, first, growth) = (row.Ints("Param2"), row.Floats("Param3"), row.Floats("Param4"));
                // A mismatch is only logged; the row still loads with the arrays as they are.
                if (variables.Length != first.Length || variables.Length != growth.Length)
                {
                    Log.Error($"技能读取配置错误 Param2、Param3、Param4长度不相等 ID:{row.ID}");
                }

                strengthenId = row.Int("Param1");
                baseValues = new VariableValues(variables, first);
                levelValues = new VariableValues(variables, growth);
                break;
            case AuraType.PROPERTY_MODIFY or AuraType.PROPERTY_MODIFY_Operation:
                array = AttributeParametersMark.ReadString_A(row.Text("Param1"));
                baseValue = row.Float("Param2");
                levelValue = row.Float("Param3");
                break;
            case AuraType.PROPERTY_TRANSFER:
                calcType = (CalcType)row.Int("Param1");
                propertyId = row.Int("Param2");
                mark = AttributeParametersMark.First(row.Text("Param3"));
                break;
        }
    }

    public AuraType auraType { get; }

    public int strengthenId { get; }
    /// <summary>
    /// Starts empty rather than null, so members of another aura type can be read without a check.
    /// </summary>
    public VariableValues baseValues { get; } = new([], []);
    public VariableValues levelValues { get; } = new([], []);

    /// <summary>The attributes that a property aura raises.</summary>
    public IReadOnlyList<AttributeParametersMark> array { get; } = [];
    public float baseValue { get; }
    public float levelValue { get; }

    public CalcType calcType { get; }

    /// <summary>The main role's attribute that a transfer aura passes on to <see cref="mark"/>.</summary>
    public int propertyId { get; }
    public AttributeParametersMark mark { get; } = AttributeParametersMark.Error;

    /// <summary>
    /// Levels count from 1. A base of 0.1 and a growth of 0.02 give 0.18 at level 5. The Operation
    /// type adds a power instead: base 5 and growth 1.1 give 5 + 1.21 at level 3, and base + 1 at
    /// level 1. Only STRENGTHEN_SKILL looks at the variable; a transfer has no value here and gives
    /// zero.
    /// </summary>
    public OperationData GetAruaValue(VariableType variable, int level) => auraType switch
    {
        AuraType.STRENGTHEN_SKILL => baseValues[variable] + (levelValues[variable] * (level - 1)),
        AuraType.PROPERTY_MODIFY => baseValue + (levelValue * (level - 1)),
        AuraType.PROPERTY_MODIFY_Operation => (OperationData)baseValue + OperationData.CreateByPow(levelValue, level - 1),
        _ => OperationData.Zero,
    };

    /// <summary>
    /// The first mark speaks for the whole list; other aura types leave the list empty and get -1.
    /// </summary>
    public int GetAttributeType() => array.Count > 0 ? array[0].affectedAttributeID : -1;
}
