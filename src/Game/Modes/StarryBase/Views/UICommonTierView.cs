namespace Game.Modes.StarryBase;

/// <summary>The ladder of tiers. A promotion is played on it, and until that is over the ladder stays.</summary>
public sealed class UICommonTierView : UIBaseView<UICommonTierComponents, UICommonTierModel>
{
    private const int StepMilliseconds = 700;

    protected override UICommonTierModel DefaultModel =>
        UICommonTierHandlerFunction.GetStarryBaseTierModel(StarryBaseProxy.GetInstance().CurrentTier);

    public override void Dismiss()
    {
        if (Ui.Panel.CloseButton.Interactable)
        {
            CloseSelf();
        }
    }

    protected override void OnOpenFunction()
    {
        Ui.Panel.CloseButton.Interactable = true;
        Ui.Tiers.Show(Model.itemDataList, (cell, tier) =>
        {
            cell.Medal.Show(tier.iconAsset);
            cell.Best.Active = tier.isBest;
            Mark(cell, tier.isCurrentTier, tier.isPassed);
        });
    }

    protected override void RefreshLocalizationFunction()
    {
        foreach (var (index, tier) in Model.itemDataList.Index())
        {
            Ui.Tiers[index].Title.Key = tier.namekey;
        }
    }

    protected override void OnOpenAnimationDoneFunction()
    {
        if (Model.itemDataList.FindIndex(tier => tier.isCurrentTier) is >= 0 and var current)
        {
            Ui.Ladder.StartSlide(Ui.Tiers[current].Root);
        }

        var (old, now) = (Find(Model.oldTier), Find(Model.currentTier));
        if (old == null && now == null)
        {
            return;
        }

        Ui.Panel.CloseButton.Interactable = false;
        Play(old, isPassed: true, () => Play(now, isPassed: false, () => Ui.Panel.CloseButton.Interactable = true));
    }

    protected override void OnCloseFunction() => Model.OnCloseCB?.Invoke();

    private static void Mark(UICommonTierComponents.Tier cell, bool isCurrent, bool isPassed)
    {
        cell.Root.Show(isCurrent ? "ui-item-legendary" : "ui-item-epic");
        cell.Passed.Active = isPassed;
    }

    private UICommonTierComponents.Tier? Find(int tierID) =>
        Model.itemDataList.FindIndex(tier => tier.id == tierID) is >= 0 and var index ? Ui.Tiers[index] : null;

    private void Play(UICommonTierComponents.Tier? cell, bool isPassed, Action onDone)
    {
        if (cell == null)
        {
            onDone();
            return;
        }

        Mark(cell, isCurrent: !isPassed, isPassed);
        cell.Root.Bump(isPassed ? 1.1f : 1.3f);
        UIManager.GetInstance().PlayOneShot(isPassed ? "tab" : "level-up");
        OpenScope.After(StepMilliseconds, onDone);
    }
}
