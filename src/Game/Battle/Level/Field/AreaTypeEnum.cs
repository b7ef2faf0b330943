namespace Game.Battle;

public enum AreaTypeEnum
{
    Common = 0,
    Boss = 1,

    /// <summary>Where a looping level turns back to its first area; skipped on the way to the boss.</summary>
    Teleport = 2,
}
