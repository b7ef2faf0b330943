/*
 * Yields one message for each faulty table row: first the rows whose Jump is unknown to
 * FeatureJumps, then the defeat advice whose video button leads to no AdTableData row.
 */
namespace Game.Home;

/// <summary>Whatever offers to lead the player somewhere does, and a video that advice offers exists.</summary>
public sealed class JumpTableCheck : ITableCheck
{
    public IEnumerable<string> FindProblems() => FindDeadEnds().Concat(
        from advice in Rows<DefeatAdvice>.All
        where advice.EnableDisplayVideoButton && Rows<AdTableData>.Find(AdviceVideo.AdOf(advice)) == null
        select $"level_defeat, row {advice.ID}, column CurrencyID: no video pays currency {advice.CurrencyID}");

    /// <summary>
    /// An empty Jump or "-1" means that the row leads nowhere, and it passes without a check.
    /// </summary>
    private static IEnumerable<string> FindDeadEnds() =>
        from target in new[] { "level_defeat", "total_task" }
        from row in TableDatas.GetRows(target)
        let jump = row.Text("Jump")
        where jump is not ("" or "-1") && !FeatureJumps.Exists(jump)
        select $"{target}, row {row.ID}, column Jump: nothing jumps to \"{jump}\"";
}
