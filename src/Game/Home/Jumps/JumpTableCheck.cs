namespace Game.Home;

/// <summary>Whatever offers to lead the player somewhere does.</summary>
public sealed class JumpTableCheck : ITableCheck
{
    public IEnumerable<string> FindProblems() =>
        from target in new[] { "level_defeat", "total_task" }
        from row in TableDatas.GetRows(target)
        let jump = row.Text("Jump")
        where jump is not ("" or "-1") && !FeatureJumps.Exists(jump)
        select $"{target}, row {row.ID}, column Jump: nothing jumps to \"{jump}\"";
}
