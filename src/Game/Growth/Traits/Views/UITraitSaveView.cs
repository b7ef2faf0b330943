/*
 * Copies the slots in use into the selected set, or loads that set over them. Both buttons go
 * through Overwrite, which asks a second time when the data to be lost holds an unlocked precious
 * trait. SaveSet then redraws this view, while LoadSet closes it.
 */
namespace Game.Growth;

/// <summary>Puts the traits in use aside in one of four sets, or brings a set back.</summary>
public sealed class UITraitSaveView : UIBaseView<UITraitSaveComponents>
{
    private static TraitProxy Store => TraitProxy.GetInstance();

    /// <summary>
    /// A negative selection counts as set 0.
    /// </summary>
    private int SaveID => Math.Max(0, Ui.Sets.Selected);

    protected override void OnLoadedFunction()
    {
        Ui.Sets.Changed.Add(_ => RefreshLocalizationFunction());
        // Saving loses the old set, while loading loses the slots in use, so each button passes
        // different data to check.
        Ui.Save.Clicked.Add(() => Overwrite(Store.SavedSets[SaveID], "特性界面保存确认窗口", "特性界面保存二次确认窗口", SaveSet));
        Ui.Load.Clicked.Add(() => Overwrite(Store.GetData(), "特性界面读取确认窗口", "特性界面读取二次确认窗口", LoadSet));
    }

    protected override void OnOpenFunction() => Ui.Sets.Select(0);

    protected override void RefreshLocalizationFunction()
    {
        Ui.Board.ShowSaved(SaveID);
        Ui.Load.RestsFor(Store.SavedSets[SaveID].Count() > 0 ? null : "trait_set_empty");
    }

    private void Overwrite(KwdList<RTSTraitItem> lost, string question, string warning, Action overwrite) =>
        UIInfoConfirmView.Ask("通用key提示", question, !TraitProxy.HasUnlockedPrecious(lost)
            ? overwrite
            : () => OpenScope.After(0, () => UIInfoConfirmView.Ask("通用key提示", warning, overwrite, isDangerous: true)), isGrave: true);

    private void SaveSet()
    {
        Store.SaveData(SaveID);
        RefreshLocalizationFunction();
    }

    private void LoadSet()
    {
        Store.LoadData(SaveID);
        // The bonuses are built from the slots, so they are rebuilt once the set is in place.
        SystemsManager.GetInstance().Trait.RefreshValue();
        CloseSelf();
    }
}
