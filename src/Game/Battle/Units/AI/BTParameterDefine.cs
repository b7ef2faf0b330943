/*
 * Holds the keys under which nodes and units read and write a tree's environment through BTBase.
 * Each value is the constant's own identifier, odd spelling included, so renaming a constant also
 * changes the key that is looked up at run time.
 */
namespace Game.Battle;

/// <summary>The names of the environment parameters and node settings that the game's nodes use.</summary>
public static class BTParameterDefine
{
    public const string TimeWaitting = nameof(TimeWaitting);
    public const string ToReleaseID = nameof(ToReleaseID);
    public const string MoveMode = nameof(MoveMode);
    public const string MoveTargetPosX = nameof(MoveTargetPosX);
    public const string MoveTargetPosY = nameof(MoveTargetPosY);
    public const string MoveTargetID = nameof(MoveTargetID);
    public const string StunTime = nameof(StunTime);
    public const string Stun = nameof(Stun);

    public const string TimeWattingConfigStr = nameof(TimeWattingConfigStr);
    public const string BoolParameterName = nameof(BoolParameterName);
    public const string BoolParameterValue = nameof(BoolParameterValue);
}
