namespace Game.Events.Sheep;

/// <summary>Which kind of card lies on each block just now; 0 for an empty one.</summary>
public interface ISheepMediator
{
    void SetTreasure(int blockIndex, int tableId);

    int GetTreasure(int blockIndex);
}
