/*
 * Walks the options of the drop config and yields a message for each rule that an option breaks,
 * so one row can report several problems. FindProblems is an iterator: nothing is checked until
 * the caller enumerates it. Existence of rewards and roles is decided by Exists, which asks
 * whether the reward's look is blank.
 */
namespace Game.Rewards;

/// <summary>Every reward that a drop can give exists and is of use, and so does the activity or role that it asks for.</summary>
public sealed class DropTableCheck : ITableCheck
{
    private const int MinutesPerHour = 60;

    public IEnumerable<string> FindProblems()
    {
        foreach (var (id, option) in DataCenter.DropConfigData.Options)
        {
            if (option.ItemType != DropContentItemType.None && !Exists(new DropResultItem(option.ItemType, option.ItemID, 1)))
            {
                yield return $"reward, row {id}, column Rewards: there is no {option.ItemType} {option.ItemID}";
            }

            if (option.ItemType == DropContentItemType.Currency && GameConstants.CURRENCY_TYPE_UNUSED_GROUP.Contains(option.ItemID))
            {
                yield return $"reward, row {id}, column Rewards: nothing takes currency {option.ItemID}";
            }

            // Counts up to 60 pass as they are. Above that, 120 passes and 90 is reported, because
            // 90 % 60 leaves 30.
            if (option.ItemType == DropContentItemType.HookCurrency && option.ItemCountMin > MinutesPerHour
                && option.ItemCountMin % MinutesPerHour != 0)
            {
                yield return $"reward, row {id}, column Rewards: idle gold beyond an hour is shown in whole hours, which "
                    + $"{option.ItemCountMin} minutes are not";
            }

            // A condition type without an arm here counts as existing, so a new type that names a
            // table row goes unchecked until it gets one.
            var exists = option.ConditionType switch
            {
                DropContentConditionType.Activity => TableDatas.HasId("activity_info", option.ConditionParameter),
                DropContentConditionType.HasRole => Exists(new DropResultItem(DropContentItemType.Role, option.ConditionParameter, 1)),
                _ => true,
            };
            if (!exists)
            {
                yield return $"reward, row {id}, column Rewards: there is no {option.ConditionType} {option.ConditionParameter}";
            }
        }
    }

    /// <summary>Whether a reward has a row in the table of its kind.</summary>
    public static bool Exists(DropResultItem item) => !RewardLook.Of(item).IsBlank;
}
