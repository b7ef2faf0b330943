/*
 * Reports two kinds of mistake in the constellation tables: too few level rows for the stars of
 * its heroes, and spirit skills that name another constellation as the source of their level.
 * CollectionBuffSystem counts stars by that name, so a stray one would take its level from the
 * wrong constellation.
 */
namespace Game.Growth;

public sealed class CollectionTableCheck : ITableCheck
{
    private const int StarsOfAHero = 10;

    public IEnumerable<string> FindProblems() => [.. MissingLevels(), .. StraySkills()];

    /// <summary>
    /// Three heroes need at least 30 rows. Only the number of rows is compared, not their lv
    /// values.
    /// </summary>
    private static IEnumerable<string> MissingLevels() =>
        from constellation in Rows<CollectionGroupTableData>.All
        let levels = Rows<CollectionLvTableData>.All.Count(row => row.GroupID == constellation.id)
        where levels < StarsOfAHero * CollectionBuffSystem.GetHeroIdsByGroup(constellation.id).Count
        select $"星座等级表配置出错  {constellation.id}";

    // A spirit's skills grow with the stars of the constellation that they name.
    private static IEnumerable<string> StraySkills() =>
        from constellation in Rows<CollectionGroupTableData>.All
        where constellation.Spirit != null
        from skill in new[] { constellation.Spirit!.skill1, constellation.Spirit.skill2 }.Select(SkillConfig.GetSkillData)
        where skill != null && skill.levelRelevantId != constellation.id
        select $"skill, row {skill.id}, column LevelRelevantId: must be the constellation {constellation.id}";
}
