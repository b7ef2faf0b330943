using static Game.Config.GameConstants;

namespace Game.Events.Sheep;

/// <summary>Plays the props on the cards, unless they are moving or the level is over.</summary>
public sealed class SheepOperation(SheepLevelData levelData, SheepCardManager cardManager) : ISheepOperation
{
    public bool CanRevoke() => levelData.CanRevoke();

    public bool UseProp(int coinType) => cardManager.blockOperation == 0 && !levelData.IsOver() && coinType switch
    {
        CURRENCY_TYPE_SHEEP_SHUFFLE => cardManager.Shuffle(),
        CURRENCY_TYPE_SHEEP_HINT => cardManager.Hint(),
        CURRENCY_TYPE_SHEEP_REVOKE => CanRevoke() && cardManager.Revoke(),
        _ => false,
    };
}
