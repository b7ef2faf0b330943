namespace Game.Battle;

/// <summary>A PERCENTAGE transfer passes on only what a factor has above 1.</summary>
public enum CalcType
{
    PERCENTAGE = 1,
    VALUE = 2,
}
