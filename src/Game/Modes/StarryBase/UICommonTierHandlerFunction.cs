using ItemData = Game.Modes.StarryBase.UICommonTierModel.ItemData;

namespace Game.Modes.StarryBase;

/// <summary>Opens the ladder of tiers.</summary>
public static class UICommonTierHandlerFunction
{
    public static UICommonTierModel GetStarryBaseTierModel(int currentTier)
    {
        var best = PlayerInfoProxy.GetInstance().StarryBaseTopTier;
        return new UICommonTierModel([.. Rows<StarryTier>.All.OrderByDescending(tier => tier.ID).Select(tier => new ItemData(
            tier.ID, tier.Icon, tier.NameKey, tier.ID == currentTier, tier.ID < currentTier, tier.ID == best && tier.ID != currentTier))]);
    }

    /// <summary>Shows the promotion from an old tier to the player's, and then what the new one is worth.</summary>
    public static void OpenStarryBaseTierView(int old) => OpenStarryBaseTierView(old, StarryBaseProxy.GetInstance().CurrentTier);

    public static void OpenStarryBaseTierView(int old, int current)
    {
        var model = GetStarryBaseTierModel(old);
        (model.oldTier, model.currentTier) = (old, current);
        model.OnCloseCB = () => UIManager.GetInstance().Open<UIStarryBaseTierHonorView>(new UIStarryBaseTierHonorModel(current));
        UIManager.GetInstance().Open<UICommonTierView>(model);
    }
}
