namespace Game.Growth;

public sealed class CollectionTableCheck : ITableCheck
{
    private const int StarsOfAHero = 10;

    public IEnumerable<string> FindProblems() =>
        from constellation in Rows<CollectionGroupTableData>.All
        let levels = Rows<CollectionLvTableData>.All.Count(row => row.GroupID == constellation.id)
        where levels < StarsOfAHero * CollectionBuffSystem.GetHeroIdsByGroup(constellation.id).Count
        select $"星座等级表配置出错  {constellation.id}";
}
