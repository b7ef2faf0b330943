namespace Game.Config;

/// <summary>The reward for unlocking a system, as the unlock list shows it.</summary>
[Table("system_opentask")]
public sealed record SystemOpenTask(
    string SystemId,
    [Field("SystemIcon")] string IconRes,
    int DropId,
    [Field("SystemNameKey")] string NameKey,
    [Field("SystemDescribeKey")] string DescKey);
