/*
 * Shows the aquarium's level and summed bonuses, or a note when there are none, and on a tap
 * closes itself, reports the visit and opens the aquarium view.
 */
namespace Game.Modes.Fishing;

/// <summary>The way into the aquarium, with the sum of what its fish give.</summary>
public sealed class UIFishbowlGateView : UIBaseView<UIFishbowlGateComponents>
{
    protected override void OnLoadedFunction() => Ui.Enter.Clicked.Add(() =>
    {
        CloseSelf();
        BIEventHelper.SendAquarium("Aquarium", ("aquarium_type", "2"));
        UIManager.GetInstance().Open<UIFishbowlView>();
    });

    protected override void RefreshLocalizationFunction()
    {
        var totals = FishbowlSystem.GetTotalAttribute();
        Ui.Level.Format("水族箱等级key", FishbowlProxy.GetInstance().Level.ID);
        Ui.Totals.Show(totals, static (line, total) => line.Root.Show(total.Name, total.Value));
        Ui.Nothing.Active = totals.Count == 0;
    }
}
