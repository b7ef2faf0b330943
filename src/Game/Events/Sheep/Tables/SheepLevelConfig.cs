namespace Game.Events.Sheep;

/// <summary>The blocks of a heap, one for each card of its file, and which of them cover which.</summary>
public sealed class SheepLevelConfig(int levelId, DataAsset asset) : ISheepLevelConfig
{
    private readonly int[][] _covers =
    [
        .. asset.cards.Select(lower => Enumerable.Range(0, asset.cards.Length).Where(upper => asset.cards[upper].Covers(lower)).ToArray()),
    ];

    public int id => levelId;

    /// <summary>The kind of card that lies on each block at the start.</summary>
    public IReadOnlyList<int> cards { get; } = [.. asset.cards.Select(card => card.id)];

    public CardAsset GetBlockCoord(int blockIndex) => asset.cards[blockIndex];

    public IReadOnlyList<int> GetCovers(int blockIndex) => _covers[blockIndex];
}
