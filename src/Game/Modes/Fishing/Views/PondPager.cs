namespace Game.Modes.Fishing;

/// <summary>The picture of a pond, with arrows that lead to its neighbours.</summary>
public sealed class PondPager : Widget
{
    private List<FishingLevelConfig> _ponds = [];
    private int _index;

    public FishingLevelConfig Pond => _ponds[_index];

    public bool IsUnlocked => FishPondProxy.GetInstance().IsUnlocked(Pond.ID);

    public Signal Turned { get; } = new();

    private PondPagerComponents Parts => field ??= PondPagerComponents.Bind(this);

    /// <summary>Says where a screen begins; it is shown by the next <see cref="Refresh"/>.</summary>
    public void StartAt(FishingLevelConfig pond, bool onlyUnlocked = false)
    {
        _ponds = [.. DataCenter.FishingLevelsConfigData.Data.Values
            .Where(each => !onlyUnlocked || each == pond || FishPondProxy.GetInstance().IsUnlocked(each.ID))];
        _index = _ponds.IndexOf(pond);
    }

    /// <summary>Shows the pond that the player has turned to anew.</summary>
    public void Refresh() => Turn(_index);

    private static bool HasNews(IEnumerable<FishingLevelConfig> ponds) =>
        ponds.Any(pond => FishPondProxy.GetInstance().Unseen.Contains(pond.ID));

    protected override void OnBuilt()
    {
        Parts.Back.Clicked.Add(() => Turn(_index - 1));
        Parts.Forth.Clicked.Add(() => Turn(_index + 1));
    }

    private void Turn(int index)
    {
        _index = index;
        Parts.Picture.Show(Pond.FishPondAsset);
        Parts.Title.Text = Pond.Name;
        Parts.Picture.Grey = Parts.Padlock.Active = !IsUnlocked;
        (Parts.Back.Active, Parts.Forth.Active) = (index > 0, index < _ponds.Count - 1);
        Turned.Raise();
        (Parts.BackDot.ActiveValue, Parts.ForthDot.ActiveValue) = (HasNews(_ponds.Take(index)), HasNews(_ponds.Skip(index + 1)));
    }
}
