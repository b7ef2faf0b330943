/*
 * Maps block indexes to kinds of card; a block never set reads as 0, just like an emptied one.
 */
namespace Game.Events.Sheep;

public sealed class SheepMediator : ISheepMediator
{
    private readonly Dictionary<int, int> _blockIndexToTableId = [];

    public void SetTreasure(int blockIndex, int tableId) => _blockIndexToTableId[blockIndex] = tableId;

    public int GetTreasure(int blockIndex) => _blockIndexToTableId.GetValueOrDefault(blockIndex);
}
