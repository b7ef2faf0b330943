/*
 * Turns a list of rewards into fly-out messages, one method for currencies and one for items.
 * Other kinds are skipped, and no balance changes here.
 */
namespace Game.Rewards;

/// <summary>Shows granted rewards: flying out from a point of the canvas.</summary>
public static class DropPerformer
{
    private const float CoinSpacing = 50;

    public static void PlayCurrencyPerformance(IEnumerable<DropResultItem> items, Vector2 screenPosition, bool hasCountFlutterUp = false)
    {
        foreach (var item in items.Where(item => item.Type == DropContentItemType.Currency))
        {
            // An amount held as a big number leaves Count at 0 unless someone sets it, so
            // int.MaxValue is sent instead.
            MSG_FLYING_COIN.Post(item.ID, item.IsOperationCount ? int.MaxValue : item.Count32, screenPosition, true);
            if (hasCountFlutterUp)
            {
                MSG_FLYING_COIN_NUMBER.Post(item.ID, item.IsOperationCount, item.Count, item.OperationCount, screenPosition);
            }

            // Vector2 is a struct, so the shift stays local: three currencies start at Y, Y + 50
            // and Y + 100.
            screenPosition.Y += CoinSpacing;
        }
    }

    public static void PlayItemPerformance(IEnumerable<DropResultItem> items, Vector2 screenPosition)
    {
        foreach (var item in items.Where(item => item.Type == DropContentItemType.Item))
        {
            MSG_FLYING_DROP_ITEM.Post(item.ID, item.Count32, screenPosition);
        }
    }
}
