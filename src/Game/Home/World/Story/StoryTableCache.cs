namespace Game.Home;

/// <summary>The lines of every dialogue, in their order.</summary>
public sealed class StoryTableCache : ITableCache
{
    private ILookup<int, StoryTableData> _groups = null!;

    public void CacheConfig() => _groups = Rows<StoryTableData>.All.OrderBy(line => line.order).ToLookup(line => line.groupID);

    public IEnumerable<StoryTableData> GetStoryGroup(int groupID) => _groups[groupID];
}
