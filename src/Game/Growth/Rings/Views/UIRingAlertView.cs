/*
 * Shows a ring and the essence it would return, and melts it on confirmation. The work is left to
 * RingSystem, which refuses a worn ring; the window closes in either case.
 */
namespace Game.Growth;

/// <summary>Asks before one ring is melted down, and shows what it gives.</summary>
public sealed class UIRingAlertView : UIBaseView<UIRingAlertComponents, UIRingAlertModel>
{
    public override UIModel CreateSample() => new UIRingAlertModel(RingProxy.GetInstance().AddRing(Rows<RingTableData>.All[^1].id, 12, []));

    protected override void OnLoadedFunction()
    {
        Ui.Cancel.Clicked.Add(CloseSelf);
        Ui.Confirm.Clicked.Add(() =>
        {
            SystemsManager.GetInstance().ringSystem.DecomposeRing(Model.InstanceID, Ui.Essence.Position);
            CloseSelf();
        });
    }

    protected override void OnOpenFunction()
    {
        // The id must belong to a ring still in the bag, since the result is used unchecked.
        var ring = RingProxy.GetInstance().GetRingItemData(Model.InstanceID)!;
        Ui.Ring.Show(ring, isChosen: false);
        Ui.Essence.Show(DropContentItemType.Currency, GameConstants.CURRENCY_TYPE_RING_ESSENCE, RingSystem.DecomposedObtainCount(ring));
    }
}
