/*
 * Pages through the open ponds and shows for each the permit's effect, gift and price, or that it
 * is owned. The callback of a payment calls UnlockFishPondVip and then ShowPond, which redraws the
 * page.
 */
namespace Game.Modes.Fishing;

/// <summary>Sells the permit of a pond: fewer escapes for good, and a gift.</summary>
public sealed class UIFishPondVipView : UIBaseView<UIFishPondVipComponents, UIFishPondVipModel>
{
    protected override UIFishPondVipModel DefaultModel => new(FishingHud.PondInMind);

    protected override void OnLoadedFunction()
    {
        Ui.Pager.Turned.Add(ShowPond);
        Ui.Buy.Clicked.Add(() =>
        {
            // Held from the tap on, so turning the pager during payment does not change which pond
            // gets the permit.
            var pond = Ui.Pager.Pond;
            PayProxy.GetInstance().PayInReal(pond.Pass_Purchase_key, () =>
            {
                FishPondSystem.UnlockFishPondVip(pond);
                ShowPond();
            });
        });
    }

    protected override void OnOpenFunction() => Ui.Pager.StartAt(Model.Pond, onlyUnlocked: true);

    protected override void RefreshLocalizationFunction() => Ui.Pager.Refresh();

    /// <summary>
    /// Column 1 is the effect in the permit's own pond, 2 that in the others.
    /// </summary>
    private static string Percent(int column) => UIHelper.FormatPercent(FishBaseConfig.Float(FishParameter.PondVip, column), "0");

    private void ShowPond()
    {
        var pond = Ui.Pager.Pond;
        Ui.Panel.Title.Format("钓鱼通行证key1", pond.Name);
        Ui.Here.Format("钓鱼通行证key2", pond.Name, Percent(1));
        Ui.Elsewhere.Format("钓鱼通行证key3", Percent(2));
        Ui.Owned.Active = FishPondProxy.GetInstance().HasVip(pond.ID);
        Ui.Gifts.ShowDrop(pond.Pass_Reward);
        foreach (var gift in Ui.Gifts.Cards)
        {
            // UnlockFishPondVip hands out the gift with the permit, so owning one marks the other
            // as claimed.
            gift.Root.IsClaimed = Ui.Owned.Active;
        }

        Ui.Buy.Active = !Ui.Owned.Active;
        Ui.Buy.ShowProduct(pond.Pass_Purchase_key);
    }
}
