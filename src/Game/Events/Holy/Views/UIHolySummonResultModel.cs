namespace Game.Events.Holy;

/// <param name="pieces">In the order of the draw.</param>
/// <param name="summonAgain">Takes whether ten are wanted.</param>
public sealed class UIHolySummonResultModel(List<DropResultItem> pieces, Action<bool> summonAgain) : UIModel
{
    public List<DropResultItem> pieces { get; } = pieces;

    public Action<bool> SummonAgain { get; } = summonAgain;
}
