namespace Game.Growth;

public sealed class CollectionTableCheck : ITableCheck
{
    private const int StarsOfAHero = 10;

    public IEnumerable<string> FindProblems() => Rows<CollectionGroupTableData>.All
        .Where(group => Rows<CollectionLvTableData>.All.Count(row => row.GroupID == group.id) < StarsOfAHero * CollectionBuffSystem.GetHeroIdsByGroup(group.id).Count)
        .Select(group => $"星座等级表配置出错  {group.id}");
}
