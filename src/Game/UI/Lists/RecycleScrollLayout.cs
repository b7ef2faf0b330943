namespace Game.UI;

/// <summary>
/// Places the items of a list in lanes, each in the lane that is shortest so far. Places are along the direction of scrolling and
/// across it, so one layout serves rows and columns.
/// </summary>
public sealed class RecycleScrollLayout
{
    private const float Margin = 1;

    private readonly List<Place> _places = [];
    private float[] _laneEnds = [0];
    private float _spacing;
    private float _longestItem;

    public int Count => _places.Count;

    /// <summary>The length of the longest lane.</summary>
    public float Length => _laneEnds.Max();

    public Place this[int index] => _places[index];

    public void Clear(int lanes, float spacing)
    {
        _places.Clear();
        (_laneEnds, _spacing, _longestItem) = (new float[Math.Max(1, lanes)], spacing, 0);
    }

    public void AddItem(float length)
    {
        var lane = Array.IndexOf(_laneEnds, _laneEnds.Min());
        var start = _laneEnds[lane] > 0 ? _laneEnds[lane] + _spacing : 0;
        _places.Add(new Place(lane, start, length));
        _laneEnds[lane] = start + length;
        _longestItem = Math.Max(_longestItem, length);
    }

    public RecycleScrollView.OutsideType GetItemOutsideType(int index, float from, float to)
    {
        if (index < 0 || index >= Count)
        {
            return RecycleScrollView.OutsideType.InvalidIndex;
        }

        return _places[index].Start + _places[index].Length < from - Margin ? RecycleScrollView.OutsideType.TopOrLeft
            : _places[index].Start > to + Margin ? RecycleScrollView.OutsideType.BottomOrRight
            : RecycleScrollView.OutsideType.InView;
    }

    /// <summary>The indices that may reach into a stretch; starts never fall from one item to the next, so a search finds them.</summary>
    public (int First, int End) Candidates(float from, float to) =>
        (CountStartingBefore(from - Margin - _longestItem), CountStartingBefore(to + 2 * Margin));

    private int CountStartingBefore(float position) =>
        _places.LowerBound(position, static (place, position) => place.Start.CompareTo(position));

    public readonly record struct Place(int Lane, float Start, float Length);
}
