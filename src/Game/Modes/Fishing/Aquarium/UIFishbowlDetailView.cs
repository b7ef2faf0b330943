/*
 * Builds one flat list of lines: for each bag group a heading with its count and room, then its
 * places. What a tap on a place does depends on two fields: while a fish from the model is
 * pending, the tap puts it there; otherwise it unfolds the larder's fish beneath that place. Those
 * fields are set first and the whole list is rebuilt from them afterwards, so a change made
 * without a refresh stays invisible.
 */
namespace Game.Modes.Fishing;

/// <summary>
/// The places of the aquarium by kind of fish. A tap on one unfolds the fish of the larder that could take it; a fish that was brought
/// along goes there at once.
/// </summary>
public sealed class UIFishbowlDetailView : UIBaseView<UIFishbowlDetailComponents, UIFishbowlModel>
{
    /// <summary>
    /// The templates read this list by index, so its order must match what the scroll view was last
    /// told.
    /// </summary>
    private readonly List<Line> _lines = [];
    private RTSFishData? _pending;
    /// <summary>
    /// The default value stands for no unfolded place.
    /// </summary>
    private (FishingGroup Group, int Index) _unfolded;
    private int _headings;
    private int _places;
    private int _candidates;

    protected override UIFishbowlModel DefaultModel => new(null);

    private static FishbowlProxy Tank => FishbowlProxy.GetInstance();

    protected override void OnLoadedFunction()
    {
        // The returned numbers identify the templates and become the Kind of each line, so this
        // has to run before lines are built.
        _headings = Ui.Lines.UseTemplate((UIFishbowlDetailComponents.Heading row, int index) => row.Title.Text = _lines[index].Heading);
        _places = Ui.Lines.UseTemplate((UIFishbowlDetailComponents.Place row, int index) => _lines[index].Show(row.Line));
        _candidates = Ui.Lines.UseTemplate((UIFishbowlDetailComponents.Candidate row, int index) => _lines[index].Show(row.Line));
    }

    protected override void OnOpenFunction() => (_pending, _unfolded) = (Model.Fish, default);

    protected override void RefreshLocalizationFunction()
    {
        _lines.Clear();
        foreach (var group in FishingConstant.FishingBagGroups)
        {
            _lines.Add(new Line(_headings, Localization.Format(
                $"水族箱详情类型文字{(int)group}", Tank.GetFishByType(group).Count, Tank.Level.StorageCapicity(group))));
            foreach (var (index, resident) in Tank.Places(group).Index())
            {
                AddPlace((group, index), resident);
            }
        }

        // The scroll position is kept, so a tap does not throw the player back to the top.
        Ui.Lines.RefreshItemList(_lines.Count, isResetPos: false, index => new RecycleScrollView.ItemInfo(_lines[index].Kind));
    }

    private void AddPlace((FishingGroup Group, int Index) place, RTSFishData? resident)
    {
        if (_pending != null)
        {
            // A place of another group gets no action while a fish is pending.
            var fits = _pending.Read().Item.Group == place.Group;
            _lines.Add(new Line(_places, row => row.ShowPlace(resident, fits ? () => Settle(_pending, resident) : null)));
        }
        else if (_unfolded == place)
        {
            _lines.Add(new Line(_places, row => row.Show(resident?.Read(), "按钮取消", () => Unfold(default))));
            AddCandidates(place.Group, resident);
        }
        else
        {
            _lines.Add(new Line(_places, row => row.ShowPlace(resident, () => Unfold(place))));
        }
    }

    private void AddCandidates(FishingGroup group, RTSFishData? resident)
    {
        // Sorts by the first attribute alone, highest first; Take(1) lets a fish without
        // attributes count as 0 instead of failing.
        var fishes = FishRestaurantProxy.GetInstance().GetFishDataList(group)
            .OrderByDescending(fish => fish.Read().Item.Attributes.Take(1).Sum(fish.Read().CalculateAttribute)).ToList();
        fishes.ForEach(fish => _lines.Add(
            new Line(_candidates, row => row.Show(fish.Read(), "鱼获展示界面文字key07", () => Settle(fish, resident)))));
        if (fishes.Count == 0)
        {
            _lines.Add(new Line(_headings, Localization.Format("水族馆没有鱼")));
        }
    }

    private void Unfold((FishingGroup Group, int Index) place)
    {
        _unfolded = place;
        RefreshLocalizationFunction();
        // A heading comes before any candidate, so a found index is at least 1; FindIndex gives -1
        // when nothing is unfolded or the larder has no match.
        if (_lines.FindIndex(line => line.Kind == _candidates) is var first and > 0)
        {
            Ui.Lines.GotoItem(first, toMiddle: true);
        }
    }

    private void Settle(RTSFishData fish, RTSFishData? resident)
    {
        (_pending, _unfolded) = (null, default);
        // Both choices are cleared by now, so the rebuild below shows plain places that unfold
        // again on a tap.
        FishbowlSystem.Current.AddFromStore(fish, resident);
        RefreshLocalizationFunction();
    }

    /// <summary>
    /// One row of the list: headings carry text and an action that does nothing, other kinds an
    /// empty text and the action that fills them.
    /// </summary>
    private sealed record Line(int Kind, string Heading, Action<FishLine> Show)
    {
        public Line(int kind, string heading) : this(kind, heading, static _ => { })
        {
        }

        public Line(int kind, Action<FishLine> show) : this(kind, "", show)
        {
        }
    }
}
