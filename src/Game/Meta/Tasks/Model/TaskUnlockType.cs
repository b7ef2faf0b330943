namespace Game.Meta;

/// <summary>What must be open before a task is shown.</summary>
public enum TaskUnlockType
{
    None = -1,
    SystemOpen = 1,
    FishPondUnlock = 2,
}
