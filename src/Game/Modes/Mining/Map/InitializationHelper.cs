namespace Game.Modes.Mining;

/// <summary>Makes, restores and extends the map of the mine.</summary>
public static class InitializationHelper
{
    private static RTSMiningRegion Saved => MiningRegionProxy.GetInstance().Data;

    public static void FillRegionData(MiningTilemaps tilemaps)
    {
        if (Saved.Zones.Count() == 0)
        {
            Generate(tilemaps);
            return;
        }

        foreach (var layer in tilemaps.Layers)
        {
            layer.Fill(tilemaps.bound.Cells);
        }

        RefreshMap(tilemaps);
    }

    /// <summary>Stacks one more zone, in the dark, beneath the map: the tutorial's in order, then any.</summary>
    public static void InitializeZone(MiningTilemaps tilemaps)
    {
        var isTutorial = Saved.TutorialLayerIndex < Rows<MiningZone>.All.Count(zone => zone.IsTutorial);
        var choice = Rows<MiningZone>.All.Where(zone => zone.IsTutorial == isTutorial).ToList();
        var index = isTutorial ? Saved.TutorialLayerIndex++ : Rng.Range(0, choice.Count);
        var above = tilemaps.bound.Lowest;
        choice[index].Fill(tilemaps, above);
        Saved.Zones.Add(index);
        tilemaps.UpdateBound(tilemaps.bound with { Height = above - choice[index].Picture.Length });
        tilemaps.tunnel.Fill(MiningTilemaps.Between(above, tilemaps.bound.Lowest));
        tilemaps.dark.Fill(MiningTilemaps.Between(above, tilemaps.bound.Lowest));
    }

    public static void ClearRegionData(MiningTilemaps tilemaps, int above, int lowest)
    {
        foreach (var cell in MiningTilemaps.Between(above, lowest))
        {
            foreach (var layer in tilemaps.Layers)
            {
                layer.ClearTile(cell);
            }
        }
    }

    private static void Generate(MiningTilemaps tilemaps)
    {
        while (-tilemaps.bound.Height <= Math.Max(MiningProxy.GetInstance().Depth, MiningRoot.FixedHeight))
        {
            InitializeZone(tilemaps);
        }

        tilemaps.dark.UpdateTile((MiningTilemaps.Width / 2, -1), null);
    }

    // Moving the window's rows back to the top at each visit keeps the saved map small however deep the player digs.
    private static void RefreshMap(MiningTilemaps tilemaps)
    {
        var (shift, height) = (Saved.NewHeight, tilemaps.bound.Height);
        if (shift == 0)
        {
            return;
        }

        foreach (var cell in MiningTilemaps.Between(shift, height))
        {
            foreach (var layer in tilemaps.Layers)
            {
                layer.UpdateTile_Tile(cell, (cell.X, cell.Y - shift));
            }
        }

        ClearRegionData(tilemaps, height - shift, height);
        tilemaps.UpdateBound(tilemaps.bound with { Height = height - shift });
        MiningRegionProxy.GetInstance().ChangeValidDepth(Saved.ValidDepth + shift);
        MiningRegionProxy.GetInstance().ChangeNewHeight(0);

        // The cells that the hand shows have moved on, and whoever has come this far needs it no longer.
        MiningRegionProxy.GetInstance().ChangeTutorialIndex(MiningZone.TutorialCells.Length);
    }
}
