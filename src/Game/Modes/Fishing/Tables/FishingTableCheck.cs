/*
 * Checks the references that the fishing tables make to other data and reports each broken one as
 * a line of text. The public method goes through ponds, illustration pages and daily orders, while
 * the private overload checks the tasks, sprites and reward of a single pond. An empty result
 * means that these references were found.
 */
namespace Game.Modes.Fishing;

/// <summary>What the ponds, the book and the orders name exists.</summary>
public sealed class FishingTableCheck : ITableCheck
{
    /// <summary>
    /// The collection expression runs all three queries at once, so the tables must be loaded
    /// before the call.
    /// </summary>
    public IEnumerable<string> FindProblems() =>
    [
        .. from pond in DataCenter.FishingLevelsConfigData.Data.Values
           from problem in FindProblems(pond)
           select $"fish_level, pond {pond.ID}: {problem}",
        .. from page in DataCenter.FishingIllustrationsConfigData.Illustrations
           from item in page.ItemIDs
           where Rows<FishingItemTableData>.Find(item) == null
           select $"fish_illustration_group, page {page.ID}: there is no item {item}",
        .. from order in TaskSystem.GetInstance().data.Of(FishDailyTaskSystem.Module).OfType<FishDailyTaskTableData>()
           let sign = order.taskMsgPanel_parameter
           where order.taskMsgPanel_descType == TaskMsgPanel_DescType.Image ? Art.Find(sign) == null : !Localization.HasKey(sign)
           select $"task_fishgorder, row {order.taskID}: there is no sprite or text {sign}",
    ];

    private static IEnumerable<string> FindProblems(FishingLevelConfig pond)
    {
        foreach (var task in pond.FishPondUnlockIDs.Where(task => !TableDatas.HasId("task_fishground", task)))
        {
            yield return $"there is no task {task}";
        }

        // A missing sprite that serves as both background and preview is reported twice.
        foreach (var sprite in new[] { pond.FishPondAsset, pond.FishPondPreviewAsset }.Where(sprite => Art.Find(sprite) == null))
        {
            yield return $"there is no sprite {sprite}";
        }

        if (!DataCenter.DropConfigData.DropItems.ContainsKey(pond.Pass_Reward))
        {
            yield return $"there is no reward {pond.Pass_Reward}";
        }
    }
}
