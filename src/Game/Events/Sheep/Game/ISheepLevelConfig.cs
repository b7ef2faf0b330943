namespace Game.Events.Sheep;

/// <summary>The shape of the running level's heap.</summary>
public interface ISheepLevelConfig
{
    CardAsset GetBlockCoord(int blockIndex);

    /// <summary>The blocks that lie on a block, wholly or in part.</summary>
    IReadOnlyList<int> GetCovers(int blockIndex);
}
