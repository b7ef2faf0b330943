namespace Game.Modes.Mining;

using Cell = (int X, int Y);

/// <summary>Marks what the tool in hand would reach: green where it can strike, red where it cannot.</summary>
public static class ExplodeHintHelper
{
    public static void ShowHint(MiningTilemaps tilemaps, Cell cell)
    {
        HideHint(tilemaps);
        var canStrike = SoilHelper.IsSoilTileVisible(tilemaps, cell);
        var tile = MiningTile.Named(canStrike ? "img_sc_bomb_hint_green" : "img_sc_bomb_hint_red");
        foreach (var (target, _) in BombConfig.Selected.Targets(tilemaps, cell))
        {
            tilemaps.hint.SetTile(target, tile);
        }
    }

    public static void HideHint(MiningTilemaps tilemaps) => tilemaps.hint.ClearAllTiles();
}
