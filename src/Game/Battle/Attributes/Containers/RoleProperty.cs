using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>The combat attributes of one unit. Only the main role's count for the fighting capacity.</summary>
public sealed class RoleProperty(bool withCapacity = true) : PropertiesBase(COMBAT_ATTRIBUTE_MIN, COMBAT_ATTRIBUTE_MAX, withCapacity)
{
    /// <summary>The unit's sprite type; for a partner, its tag.</summary>
    public int RoleType { get; set; }

    /// <summary>The unit's row in table "sprite_new".</summary>
    public int RoleTableID { get; set; }

    public bool ResetHP()
    {
        if (!ContainsProperty(COMBAT_ATTRIBUTE_HP) || !ContainsProperty(COMBAT_ATTRIBUTE_HP_MAX))
        {
            return false;
        }

        this[COMBAT_ATTRIBUTE_HP] = this[COMBAT_ATTRIBUTE_HP_MAX];
        return true;
    }

    /// <summary>Multiplies an attribute by a level's difficulty factor.</summary>
    public void ModifyLevelDiff(int propertyType, (float Mantissa, int Power) diff) =>
        Multiply(propertyType, OperationData.Create(diff.Mantissa, diff.Power));

    /// <summary>Takes a provider's report; a new maximum leaves the unit the same share of its HP.</summary>
    public void AddParametersKeepingHealth(int attributeID, AttributeFormulaParameters parameters, AttributeFormulaParameters? capacity)
    {
        var oldHpMax = this[COMBAT_ATTRIBUTE_HP_MAX];
        AddParameters(attributeID, parameters, capacity);
        if (attributeID == COMBAT_ATTRIBUTE_HP_MAX)
        {
            var share = oldHpMax.IsZero ? 1 : (this[COMBAT_ATTRIBUTE_HP] / oldHpMax).ToClip();
            this[COMBAT_ATTRIBUTE_HP] = this[COMBAT_ATTRIBUTE_HP_MAX] * OperationData.Create(share, 0);
        }
    }

    public override string ToString() => string.Concat(Properties.Select(property => $"{property.type} = {property.value}\n "));
}
