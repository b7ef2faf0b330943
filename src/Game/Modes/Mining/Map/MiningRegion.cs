namespace Game.Modes.Mining;

/// <summary>The map of one stay in the mine, made from the save.</summary>
public sealed class MiningRegion
{
    public MiningRegion() => InitializationHelper.FillRegionData(tilemaps);

    public MiningTilemaps tilemaps { get; } = new();

    public bool CanAutoMining() => FastHelper.CanAutoMining(tilemaps);
}
