/*
 * Reports rows of the calendar tables that the code cannot work with: periods without activities,
 * shelves without wares, and shelf or reward numbers outside their slots. The problems are found
 * one by one while the caller enumerates them.
 */
namespace Game.Meta;

/// <summary>Every activity that runs can be found, and its shelves and points rewards have a place on its screens.</summary>
public sealed class ActivityTableCheck : ITableCheck
{
    public IEnumerable<string> FindProblems()
    {
        foreach (var period in Rows<PeriodInfo>.All.Where(period => period.periodLibrary.Length == 0))
        {
            yield return $"activity_cycle, row {period.Id}, PeriodLibrary: there is no activity to run";
        }

        // RandomWare uses the number as an index into an array of 9, so -1 or 9 would throw.
        foreach (var shelf in Rows<ShelvesInfo>.All.Where(shelf => shelf.number is < 0 or >= ActivityConfig.ShelfSlots))
        {
            yield return $"activity_shopshelves, row {shelf.Id}, ShelvesNum: a shop has the slots 0 to {ActivityConfig.ShelfSlots - 1}";
        }

        // An empty sequence would make NextInSequence read index -1.
        foreach (var shelf in Rows<ShelvesInfo>.All.Where(shelf => shelf.wareIds.Length == 0))
        {
            yield return $"activity_shopshelves, row {shelf.Id}, WareIDs: an empty shelf";
        }

        foreach (var bonus in Rows<BonusInfo>.All.Where(bonus => bonus.number is < 0 or >= ActivityConfig.BonusSlots))
        {
            yield return $"activity_bonuspoints, row {bonus.Id}, ActivityNum: there are the rewards 0 to {ActivityConfig.BonusSlots - 1}";
        }
    }
}
