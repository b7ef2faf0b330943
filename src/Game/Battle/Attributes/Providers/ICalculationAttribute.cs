namespace Game.Battle;

/// <summary>A feature that raises attributes.</summary>
public interface ICalculationAttribute
{
    void ChangeUser();

    /// <summary>The contribution to the attribute's value. When a unit is built, <paramref name="flexibleArgs"/> is its table id.</summary>
    AttributeFormulaParameters? GetAttributeFormulaParameters(int roleType, int attributeID, object? flexibleArgs);

    /// <summary>The part of the contribution that counts for the fighting capacity.</summary>
    AttributeFormulaParameters? GetAttributeCapacityParameters(int roleType, int attributeID, object? flexibleArgs);
}
