namespace Game.Modes.Mining;

using Cell = (int X, int Y);

/// <summary>Strikes a cell with the tool in hand.</summary>
public static class ExplodeHelper
{
    /// <summary>Takes a treasure that has come out, or pays for a strike. True only when a strike was made.</summary>
    public static bool Explode(MiningTilemaps tilemaps, Cell cell, bool isAuto = false)
    {
        if (TreasureHelper.TryToClickTreasure(tilemaps, cell))
        {
            return false;
        }

        var bomb = BombConfig.Selected;
        var isInReach = isAuto ? SoilHelper.IsSoilTileVisible_Fast(tilemaps, cell) : SoilHelper.IsSoilTileVisible(tilemaps, cell);
        if (!isInReach || !CoinProxy.GetInstance().TrySpend(bomb.ID, bomb.CoinCount, CurrencyObtainPass.挖矿))
        {
            MSG_MINING_DIG_FAILED.Post(bomb.ID, isInReach);
            return false;
        }

        foreach (var (target, attack) in bomb.Targets(tilemaps, cell))
        {
            SoilHelper.ChangeHp(tilemaps, target, -attack);
            if (!isAuto || tilemaps.soil.IsEmpty(target))
            {
                tilemaps.Flare(target, bomb.Effect);
            }
        }

        if (bomb.ID == GameConstants.CURRENCY_TYPE_PICKAXE)
        {
            MiningProxy.GetInstance().Data.UsePickaxeCount++;
        }

        MSG_MINING_USE_BOMB.Post(bomb.ID, bomb.CoinCount);
        BIEventHelper.SendMining(bomb.ID, openLack: false);
        return true;
    }
}
