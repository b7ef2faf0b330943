namespace Game.Services;

/// <summary>The looks of a <see cref="UIVideoButton"/> that can be tapped: a caption alone, or one with a line below it.</summary>
public enum EnableStatusType
{
    Common = 0,
    Summon = 1,
}
