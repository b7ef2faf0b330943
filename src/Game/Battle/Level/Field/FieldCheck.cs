/*
 * Loads the field of each level in the table and reports, as text, the rules it breaks. The public
 * overload checks the order of areas and the houses of the whole tree, then hands each area to the
 * private one for its marks, spawn rule and spawn points. Areas are built directly, without a
 * Field, so no street or house is made. Problems are yielded lazily, while the caller enumerates.
 */
using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>Holds the field of every level to the rules without which it could not be played to its end.</summary>
public sealed class FieldCheck : ITableCheck
{
    public IEnumerable<string> FindProblems() =>
        from level in LevelTableDataCenter.GetInstance().Levels.Values
        from problem in FindProblems(FieldLibrary.Load(level.levelResName), level.levelType)
        select $"level {level.levelID}, field \"{level.levelResName}\": {problem}";

    public static IEnumerable<string> FindProblems(FieldNode tree, int levelType)
    {
        List<Area> areas =
        [
            .. tree.GetAll<FieldData>().Single().stages
                .Select((stage, index) => new Area(stage, tree.GetAll<ConfigComponent>().Last(config => config.id == stage.id), index)),
        ];
        // Needs at least three areas: Common, Teleport, Boss passes, while Teleport, Boss alone
        // does not.
        var endsInBoss = areas is [_, .., { type: AreaTypeEnum.Teleport }, { type: AreaTypeEnum.Boss }];
        if (levelType is LEVEL_TYPE_MAIN or LEVEL_TYPE_ACTIVITY_THEME && !endsInBoss)
        {
            yield return "a level that can loop must end in a teleport area and a boss area";
        }

        if (levelType == LEVEL_TYPE_ANNIHILATION && areas is not [{ type: AreaTypeEnum.Common }])
        {
            yield return "a farewell level is won by its clock, which only ends a level of one common area";
        }

        foreach (var house in tree.GetAll<BuildingData>().Where(house => !HousePart.Of(house.house).Any()))
        {
            yield return $"house \"{house.house}\" needs rows in \"house_part\"";
        }

        // Field keys its houses by table id across all areas, so an id used twice would throw
        // there.
        foreach (var houses in tree.GetAll<BuildingData>().GroupBy(house => house.tableId))
        {
            if (houses.Count() > 1 || PropertiesProducer.GetRoleType(houses.Key) != SPRITE_TYPE_BUILDING_NORMAL)
            {
                yield return $"house {houses.Key} needs a building row of its own in \"{TABLE_SPRITE}\"";
            }
        }

        foreach (var problem in areas.SelectMany(area => FindProblems(area).Select(problem => $"area {area.id} {problem}")))
        {
            yield return problem;
        }
    }

    private static IEnumerable<string> FindProblems(Area area)
    {
        // Start marks are needed in each area, birth marks only in the first and in boss areas.
        if (area.roleStartPositions == null || (area.roleBirthPositions == null && (area.index == 0 || area.type == AreaTypeEnum.Boss)))
        {
            yield return "lacks a start or a birth mark";
        }

        if (area.type == AreaTypeEnum.Teleport)
        {
            yield break;
        }

        // Exactly one rule, with spawnCount from 1 to the number of ids: of 3 ids, 3 births pass
        // and 4 fail. Stopping here means the loop below has a rule to read.
        if (area.GetConfig<SpawnRule>().ToList() is not [var rule] || rule.spawnCount < 1 || rule.spawnCount > rule.monsterIds.Count)
        {
            yield return "needs one spawn rule with at least as many ids as births";
            yield break;
        }

        foreach (var id in rule.monsterIds.Distinct())
        {
            var type = PropertiesProducer.GetRoleType(id);
            // Picks the kind of point required below: PlaneSpawn for planes, MonsterSpawn for the
            // rest, counting only points marked valid.
            var flies = type == SPRITE_TYPE_BIOLOGY_PLANE;
            if (!SET_CAMP_ENEMY_GROUP.Contains(type))
            {
                yield return $"sends {id}, which is no defender";
            }
            else if (!area.GetConfig<SpawnPointComp>().Any(point => point.valid && (flies ? point is PlaneSpawn : point is MonsterSpawn)))
            {
                yield return $"has no spawn point for {id}";
            }
        }
    }
}
