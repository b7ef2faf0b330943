/*
 * Reports gaps in the sanctuary's tables as one sequence of messages, since several lookups
 * elsewhere index by stage or star and need a row for each.
 */
namespace Game.Events.Holy;

public sealed class HolyTableCheck : ITableCheck
{
    public IEnumerable<string> FindProblems() =>
        GapsInStages().Concat(MissingStars()).Concat(UnevenSynergies()).Concat(new HolyDrawTable().FindProblems());

    /// <summary>
    /// Ids must run from 0 without a gap: three rows 0, 1 and 3 report stage 2.
    /// </summary>
    private static IEnumerable<string> GapsInStages() => Enumerable.Range(0, Rows<HolyStageRow>.All.Count)
        .Where(stage => Rows<HolyStageRow>.Find(stage) is null).Select(stage => $"holyrealm_stage lacks stage {stage}");

    /// <summary>
    /// Checks only qualities that some spirit has, each for stars 0 to maxStar.
    /// </summary>
    private static IEnumerable<string> MissingStars() =>
        from quality in Rows<MysticRow>.All.Select(spirit => spirit.inherent).Distinct()
        from star in Enumerable.Range(0, MysticMember.maxStar + 1)
        where !Rows<MysticLevelRow>.All.Any(row => row.InherentQuality == quality && row.Star == star)
        select $"holyrealm_magicelflevelup lacks star {star} of quality {quality}";

    /// <summary>
    /// The first synergy sets the number of stars that the others are measured against.
    /// </summary>
    private static IEnumerable<string> UnevenSynergies()
    {
        var table = new HolySynergyTable();
        return from id in table.GetAllIds()
               from star in Enumerable.Range(0, table.maxStar + 1)
               where table.GetStarTable(id, star) is null
               select $"holyrealm_encyclopaedia lacks star {star} of synergy {id}";
    }
}
