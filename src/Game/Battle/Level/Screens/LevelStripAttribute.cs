namespace Game.Battle;

/// <summary>
/// Marks a mode's <c>static LevelStrip Describe(LevelTableData level)</c> as what the strip above the street says in levels of a type.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class LevelStripAttribute(int levelType) : Attribute
{
    public int LevelType => levelType;
}
