namespace Game.Battle;

/// <summary>How a buff value is written in a description.</summary>
public enum DescType
{
    FIXED_VALUE = 1,
    PERCENT_VALUE = 2,
}
