namespace Game.Battle;

/// <summary>Names the level types whose end a settlement handles, so that a mode brings its own.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class SettlesAttribute(params int[] levelTypes) : Attribute
{
    public int[] LevelTypes { get; } = levelTypes;
}
