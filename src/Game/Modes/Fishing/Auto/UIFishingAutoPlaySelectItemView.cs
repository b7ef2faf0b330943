/*
 * Lists the current pond's fish by bag group and ticks those chosen in FishingAutoPlayProxy. Taps
 * on a fish or a group's header both go through Change, which flips the given ids and redraws.
 */
namespace Game.Modes.Fishing;

/// <summary>The fish of the pond by their kinds; auto fishing stops for those that are ticked.</summary>
public sealed class UIFishingAutoPlaySelectItemView : UIBaseView<UIFishingAutoPlaySelectItemComponents>
{
    private static FishingAutoPlayProxy Choices => FishingAutoPlayProxy.GetInstance();

    protected override void OnLoadedFunction() => Ui.Done.Clicked.Add(CloseSelf);

    protected override void RefreshLocalizationFunction()
    {
        var fishes = FishPondProxy.GetInstance().Current.AutoPlayFishes;
        Ui.Lists.Show(FishingConstant.FishingBagGroups, (list, group) =>
        {
            var ids = fishes[group];
            var isAll = ids.TrueForAll(Choices.HasItemID);
            list.Title.Text = FishGroupRow.NameOf(group);
            list.All.Active = isAll;
            // Flips only the ids that share the header's state: with 1 of 3 ticked it adds the
            // other 2, and with 3 of 3 it removes them all. An empty group counts as fully ticked
            // but has nothing to flip.
            list.Header.Clicked.Set(() => Change(ids.FindAll(id => Choices.HasItemID(id) == isAll)));
            list.Toggles.Show(ids, (toggle, id) =>
            {
                toggle.Card.Show(FishingItemTableData.Get(id));
                toggle.Tick.Active = Choices.HasItemID(id);
                toggle.Card.Clicked.Set(() => Change([id]));
            });
        });
    }

    private void Change(List<int> ids)
    {
        ids.ForEach(Choices.ChangeItemID);
        RefreshLocalizationFunction();
    }
}
