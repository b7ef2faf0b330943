/*
 * Trades a fee for gems at an altar and keeps the new gem ids on a tray of limited size. Offer
 * makes one offering and OfferAll repeats it; both go through DoAction, which pays, moves the open
 * altar and draws the gems, and then through Finish, which puts the new gems into the bag. Clear
 * empties only the tray, making room for more.
 */
using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>
/// Makes offerings. Their gems go into the bag at once; the tray only shows them, but a full one stops further offerings.
/// </summary>
public sealed class SacrificeTray
{
    private const int CapacityConfig = 56;
    private const CurrencyObtainPass Pass = CurrencyObtainPass.祭祀;

    private readonly List<int> _gems = [];

    public enum ActionResult
    {
        SUCCESS,
        NOT_ENOOUGH_PLACE,
        NOT_ENOUGH_COIN,
    }

    public static IReadOnlyList<ActionConfig> Altars => Rows<ActionConfig>.All;

    public int maxCount { get; } = BaseConfig.Int(CapacityConfig, fallback: 50);

    public IReadOnlyList<int> Gems => _gems;

    private static SacrificeProxy Store => SacrificeProxy.GetInstance();

    public static bool Unlock(int index)
    {
        // An open altar is ruled out before the payment, so no diamonds are spent on it.
        if (Store.GetInteractable(index) || !CoinProxy.GetInstance().TrySpend(CURRENCY_TYPE_DIAMOND, Altars[index].unlockCost, Pass))
        {
            return false;
        }

        Store.SetInteractable(index, true);
        return true;
    }

    public void Clear() => _gems.Clear();

    public ActionResult Offer(int index)
    {
        var first = _gems.Count;
        return Finish(DoAction(index), first, ("merchant_single", $"{index + 1}"));
    }

    /// <summary>Offers at the highest open altar again and again, until the tray is full or the fee runs out.</summary>
    public ActionResult OfferAll()
    {
        var first = _gems.Count;
        // This is the answer when the tray is already full and the loop never runs.
        var result = ActionResult.NOT_ENOOUGH_PLACE;
        for (var step = first; step < maxCount; step++)
        {
            // Looked up anew at each step, because the offering before may have closed this altar
            // and opened another.
            result = DoAction(Store.GetMaxIndex());
            if (result != ActionResult.SUCCESS)
            {
                break;
            }
        }

        return Finish(result, first, ("merchant_continuous", "1"));
    }

    private ActionResult DoAction(int index)
    {
        var altar = Altars[index];
        // Room is checked before the fee, so a full tray costs nothing.
        if (_gems.Count >= maxCount)
        {
            return ActionResult.NOT_ENOOUGH_PLACE;
        }

        if (!CoinProxy.GetInstance().TrySpend(altar.coinType, altar.coinCount, Pass))
        {
            return ActionResult.NOT_ENOUGH_COIN;
        }

        // An offering uses up its altar, except the first, and may open the next.
        Store.SetInteractable(index, false);
        if (Rng.Chance(altar.chance))
        {
            Store.SetInteractable(index + 1, true);
        }

        // Only as many gems as still fit are kept: with 49 of 50 places taken, a drop of three
        // adds one.
        _gems.AddRange(DropSystem.GetInstance().GetDropResult(altar.dropId).Items.Take(maxCount - _gems.Count).Select(item => item.ID));
        Store.SetSummonCount(1);
        MSG_TASK_SUMMON_SOCKET_GEM.Post(1);
        return ActionResult.SUCCESS;
    }

    private ActionResult Finish(ActionResult result, int firstNewGem, (string, object?) report)
    {
        // Depends on the gems, not on the result, because OfferAll can run out of coins after
        // several successful offerings. Gems before firstNewGem are in the bag already.
        if (_gems.Count > firstNewGem)
        {
            SystemsManager.GetInstance().PropGrowthSystem.AddProps(PROP_TYPE_SOCKET_GEM, _gems[firstNewGem..], 1);
        }

        if (result == ActionResult.SUCCESS)
        {
            BIEventHelper.SendEvent("GemMerchant", report);
        }

        return result;
    }
}
