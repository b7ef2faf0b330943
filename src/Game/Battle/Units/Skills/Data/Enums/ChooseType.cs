namespace Game.Battle;

/// <summary>The order in which a skill takes the targets of its scope.</summary>
public enum ChooseType
{
    NONE = 0,
    NEARST = 1,
    RANDOM = 2,
}
