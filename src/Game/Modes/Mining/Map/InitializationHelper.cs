namespace Game.Modes.Mining;

/// <summary>Makes, restores and extends the map of the mine.</summary>
public static class InitializationHelper
{
    public static MiningTilemaps FillRegionData()
    {
        var tilemaps = new MiningTilemaps();
        if (tilemaps.Saved.Zones.Count() == 0)
        {
            Generate(tilemaps);
            return tilemaps;
        }

        foreach (var layer in tilemaps.Layers)
        {
            layer.Fill(MiningTilemaps.Between(0, tilemaps.Saved.BoundHeight));
        }

        RefreshMap(tilemaps);
        return tilemaps;
    }

    /// <summary>Stacks one more zone, in the dark, beneath the map: the tutorial's in order, then any.</summary>
    public static void InitializeZone(MiningTilemaps tilemaps)
    {
        var saved = tilemaps.Saved;
        var isTutorial = saved.TutorialLayerIndex < Rows<MiningZone>.All.Count(zone => zone.IsTutorial);
        var choice = Rows<MiningZone>.All.Where(zone => zone.IsTutorial == isTutorial).ToList();
        var index = isTutorial ? saved.TutorialLayerIndex++ : Rng.Range(0, choice.Count);
        var above = saved.BoundHeight;
        choice[index].Fill(tilemaps, above);
        saved.Zones.Add(index);
        saved.BoundHeight -= choice[index].Picture.Length;
        tilemaps.tunnel.Fill(MiningTilemaps.Between(above, saved.BoundHeight));
        tilemaps.dark.Fill(MiningTilemaps.Between(above, saved.BoundHeight));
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
        while (-tilemaps.Saved.BoundHeight <= Math.Max(MiningProxy.GetInstance().Depth, MiningRoot.FixedHeight))
        {
            InitializeZone(tilemaps);
        }

        tilemaps.dark.UpdateTile((MiningTilemaps.Width / 2, -1), null);
    }

    // Moving the window's rows back to the top at each visit keeps the saved map small however deep the player digs.
    private static void RefreshMap(MiningTilemaps tilemaps)
    {
        var saved = tilemaps.Saved;
        var shift = saved.NewHeight;
        if (shift == 0)
        {
            return;
        }

        foreach (var cell in MiningTilemaps.Between(shift, saved.BoundHeight))
        {
            foreach (var layer in tilemaps.Layers)
            {
                layer.UpdateTile_Tile(cell, (cell.X, cell.Y - shift));
            }
        }

        ClearRegionData(tilemaps, saved.BoundHeight - shift, saved.BoundHeight);
        saved.BoundHeight -= shift;
        saved.ValidDepth += shift;
        saved.NewHeight = 0;
    }
}
