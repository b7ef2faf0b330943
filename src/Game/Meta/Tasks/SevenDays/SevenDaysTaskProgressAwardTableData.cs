namespace Game.Meta;

/// <summary>A box that opens after so many of the seven days' tasks.</summary>
[Table("task_7daysaward")]
public sealed record SevenDaysTaskProgressAwardTableData(
    int ID, int TaskAward, int TaskAwardNum, int[] Parameter1, int[] Parameter2, int[] Parameter3,
    string TipsKey1, string TipsKey2, string BoxIcon)
{
    public const int Role = 997;
    public const int FixedProps = 998;
    public const int RandomProps = 999;

    private const int TasksPerBox = 10;

    public int Progress => ID * TasksPerBox;

    /// <summary>What the box holds, where that is not left to chance.</summary>
    public List<DropResultItem> Contents => TaskAward switch
    {
        Role => [new DropResultItem(DropContentItemType.Role, Parameter1[0], 1)],
        FixedProps => [.. new[] { Parameter1, Parameter2, Parameter3 }.Where(pair => pair.Length == 2)
            .Select(pair => DropResultItem.OfID(pair[0], pair[1]))],
        GameConstants.CURRENCY_TYPE_DIAMOND => [DropResultItem.OfID(TaskAward, TaskAwardNum)],
        _ => [],
    };
}
