/*
 * Lets the player tick unworn rings and melts the ticked ones in one call. The set of ticks is the
 * only state; each change to it redraws the list, the count, the essence and the confirm button.
 * Confirming hands the ids to RingSystem and closes the window.
 */
namespace Game.Growth;

/// <summary>Melts down any number of rings together; the worn one is not offered.</summary>
public sealed class UIRingBatchDecomposeView : UIBaseView<UIRingBatchDecomposeComponents>
{
    private readonly HashSet<RTSRingItemData> _ticked = [];

    private static IEnumerable<RTSRingItemData> Spare =>
        RingProxy.GetInstance().Rings.Where(ring => ring != RingProxy.GetInstance().CurrentRing);

    protected override void OnLoadedFunction()
    {
        Ui.SelectAll.Clicked.Add(() =>
        {
            _ticked.UnionWith(Spare);
            RefreshLocalizationFunction();
        });
        Ui.Confirm.Clicked.Add(() =>
        {
            SystemsManager.GetInstance().ringSystem.BatchDecomposeRing(_ticked.Select(ring => ring.InstanceID), Ui.Token.Position);
            CloseSelf();
        });
    }

    /// <summary>
    /// Ticks from an earlier opening must not carry over to this one.
    /// </summary>
    protected override void OnOpenFunction() => _ticked.Clear();

    protected override void RefreshLocalizationFunction()
    {
        var spare = Spare.ToList();
        Ui.None.Active = spare.Count == 0;
        // Ticks come only from the spare rings, so equal counts mean that all are ticked.
        Ui.SelectAll.Interactable = spare.Count > _ticked.Count;
        Ui.Rings.Show(spare, (cell, ring) =>
        {
            cell.Root.Show(ring, _ticked.Contains(ring));
            cell.Root.Clicked.Set(() => Tick(ring));
        });
        Ui.Count.Text = $"{_ticked.Count} {Localization.Format("UIKey_Ring_DismantleAllSelected")}";
        // Each ring's return is rounded down before summing, just as it is paid out.
        Ui.Essence.Text = "+" + UIHelper.FormatCount(_ticked.Sum(RingSystem.DecomposedObtainCount));
        Ui.Confirm.RestsFor(_ticked.Count > 0 ? null : "rest_choose");
    }

    private void Tick(RTSRingItemData ring)
    {
        // Toggles: adds the ring if it is absent and removes it if present.
        _ticked.SymmetricExceptWith([ring]);
        RefreshLocalizationFunction();
    }
}
