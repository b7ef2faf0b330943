namespace Game.Rewards;

/// <summary>Every reward that a drop can give exists, and so does the activity that it waits for.</summary>
public sealed class DropTableCheck : ITableCheck
{
    public IEnumerable<string> FindProblems()
    {
        foreach (var (id, option) in DataCenter.DropConfigData.Options)
        {
            if (option.ItemType != DropContentItemType.None && !Exists(new DropResultItem(option.ItemType, option.ItemID, 1)))
            {
                yield return $"reward, row {id}, column Rewards: there is no {option.ItemType} {option.ItemID}";
            }

            if (option.ConditionParameter > 0 && !TableDatas.HasId("activity_info", option.ConditionParameter))
            {
                yield return $"reward, row {id}, column Rewards: there is no activity {option.ConditionParameter}";
            }
        }
    }

    /// <summary>Whether a reward has a row in the table of its kind.</summary>
    public static bool Exists(DropResultItem item) => !RewardLook.Of(item).IsBlank;
}
