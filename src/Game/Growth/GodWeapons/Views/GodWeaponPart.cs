/*
 * Draws a single part from the proxy's current state. The owning view calls Show again after each
 * change of level, limit or choice, since only the dot is given a condition to watch.
 */
namespace Game.Growth;

/// <summary>One of the five seals around the god weapon; its colour rises with its level.</summary>
public sealed class GodWeaponPart : Button
{
    private GodWeaponPartComponents Parts => field ??= GodWeaponPartComponents.Bind(this);

    public void Show(int part, bool isChosen)
    {
        var store = GodWeaponProxy.GetInstance();
        var icon = CurrencyHelper.GetCurrencyIconName(GameConstants.CURRENCY_TYPE_GODWEAPON_GROUP[part]);
        Parts.Chosen.Active = isChosen;
        Parts.Empty.Show(icon);
        Parts.Empty.Grey = true;
        Parts.Filled.Show(icon);
        // The cast keeps the fraction: level 3 of 10 fills 0.3, where integer division would give
        // 0.
        Parts.Filled.Fill = (float)store.GetPartLevel(part) / store.GetLimitLevel();
        Parts.Level.Text = $"Lv.{store.GetPartLevel(part)}/{store.GetLimitLevel()}";
        Parts.Dot.Watch(() => store.EnableUpLevelCurrency(part));
    }
}
