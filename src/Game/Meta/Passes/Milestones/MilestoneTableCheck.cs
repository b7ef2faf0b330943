namespace Game.Meta;

/// <summary>A milestone pass sells no prize above the last floor of its mode, and no part that opens there.</summary>
public abstract class MilestoneTableCheck<TGroup, TReward> : ITableCheck
    where TGroup : MilestoneGroup
    where TReward : MilestoneReward
{
    protected abstract int LastFloor { get; }

    public IEnumerable<string> FindProblems() =>
    [
        .. Rows<TReward>.All.Where(prize => prize.Floor > LastFloor)
            .Select(prize => $"{typeof(TReward).Name} {prize.Id}: there is no floor {prize.Floor}"),
        .. Rows<TGroup>.All.Where(part => part.OpenFloor >= LastFloor)
            .Select(part => $"{typeof(TGroup).Name} {part.Id}: nothing is left to climb when it opens at floor {part.OpenFloor}"),
    ];
}
