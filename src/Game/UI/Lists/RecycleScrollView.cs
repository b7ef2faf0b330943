namespace Game.UI;

/// <summary>
/// A list of any length that keeps widgets only for the rows in view. Its markup holds the row as a template with a height (a width in
/// a horizontal list); without a size across, the lanes share the room. Rows are reused, so wire their buttons with <c>Clicked.Set</c>.
/// </summary>
public sealed class RecycleScrollView : ScrollView
{
    private readonly RecycleScrollLayout _layout = new();
    private readonly List<Template> _templates = [];
    private readonly List<int> _kinds = [];
    private readonly List<ShownItem> _shown = [];
    private Widget _content = null!;
    private Vector2 _viewport;

    public enum OutsideType
    {
        TopOrLeft,
        BottomOrRight,
        InView,
        InvalidIndex,
    }

    /// <summary>The number of columns, or of rows in a horizontal list.</summary>
    public int Lanes { get; set; } = 1;

    public float Gap { get; set; } = 8;

    /// <summary>Centres the lanes, and the items of a last line that is not full.</summary>
    public bool IsAlignmentCenter { get; set; }

    public float TweenTime { get; set; } = 0.38f;

    public int Count => _layout.Count;

    /// <summary>The rows that exist at present, in index order.</summary>
    public IEnumerable<ViewComponents> ShownRows => _shown.OrderBy(item => item.Index).Select(item => item.Row);

    private int Along => Horizontal ? 0 : 1;
    private int Across => 1 - Along;

    // Rows scroll on through the padding, so they are needed as far as the list's own edges.
    private float ViewStart => Offset[Along] - (Horizontal ? Padding.Left : Padding.Top);
    private float ViewEnd => ViewStart + _viewport[Along];

    /// <summary>Shows one row for each value: <c>Show(mails, (UIMailComponents.Line line, Mail mail) => ...)</c>.</summary>
    public void Show<TRow, TValue>(IReadOnlyList<TValue> values, Action<TRow, TValue> fill, bool isResetPos = false)
        where TRow : ViewComponents, IViewComponents<TRow>
    {
        var kind = UseTemplate<TRow>((row, index) =>
        {
            row.Root.Means(values[index]);
            fill(row, values[index]);
        });
        RefreshItemList(values.Count, isResetPos, _ => new ItemInfo(kind));
    }

    /// <summary>
    /// Says how rows of one template are filled and released, and answers the number of that kind for <see cref="ItemInfo"/>.
    /// </summary>
    public int UseTemplate<TRow>(Action<TRow, int> refresh, Action<TRow, int>? hide = null)
        where TRow : ViewComponents, IViewComponents<TRow>
    {
        var template = _templates.Find(known => known.RowType == typeof(TRow));
        if (template == null)
        {
            _templates.Add(template = new Template(typeof(TRow), () => TRow.Create(_content)));
        }

        template.Refresh = (row, index) => refresh((TRow)row, index);
        template.Hide = hide == null ? null : (row, index) => hide((TRow)row, index);
        return _templates.IndexOf(template);
    }

    /// <summary>Lays out so many items and fills those in view. A row that stays in view keeps its widget, and so a press on it.</summary>
    public void RefreshItemList(int count, bool isResetPos = true, Func<int, ItemInfo>? info = null)
    {
        _layout.Clear(Lanes, Gap);
        _kinds.Clear();
        for (var index = 0; index < count; index++)
        {
            var (kind, length) = info?.Invoke(index) ?? default;
            _kinds.Add(kind);
            _layout.AddItem(length > 0 ? length : _templates[kind].LengthAlong(Along));
        }

        for (var i = _shown.Count - 1; i >= 0; i--)
        {
            if (_shown[i].Index >= count || _templates[_kinds[_shown[i].Index]] != _shown[i].Template)
            {
                Release(i);
            }
        }

        var kept = _shown.ConvertAll(item => item.Index);
        FitViewport();
        if (isResetPos || Offset[Along] > MaxOffset[Along])
        {
            Offset = isResetPos ? Vector2.Zero : MaxOffset;
        }

        Recycle();
        kept.ForEach(RefreshItem);
    }

    public void HideItemList() => RefreshItemList(0);

    /// <summary>Fills one row again if it is in view.</summary>
    public void RefreshItem(int index)
    {
        if (PositionOf(index) is var position and >= 0)
        {
            var (_, template, row) = _shown[position];
            template.Hide?.Invoke(row, index);
            template.Refresh(row, index);
        }
    }

    /// <summary>Scrolls an item to the start of the view, or to its middle, as far as the ends of the list allow.</summary>
    public void GotoItem(int index, bool hasAni = true, bool toMiddle = false)
    {
        if (index < 0 || index >= Count)
        {
            return;
        }

        var goal = Vector2.Zero;
        goal[Along] = _layout[index].Start - (toMiddle ? (_viewport[Along] - _layout[index].Length) / 2 : 0);
        if (hasAni)
        {
            GlideTo(goal, TweenTime);
        }
        else
        {
            Offset = goal;
        }
    }

    public OutsideType GetItemOutsideType(int index) => _layout.GetItemOutsideType(index, ViewStart, ViewEnd);

    /// <summary>Fades the rows in view in, one shortly after the other.</summary>
    public void Cascade() => UIMotion.Cascade(ShownRows.Select(row => row.Root));

    protected override void OnBuilt()
    {
        Vertical = !Horizontal;
        _content = WidgetBuilder.Create<Widget>(this);
        Scrolled.Add(Recycle);
    }

    protected override void Tick(float seconds)
    {
        base.Tick(seconds);
        if (Size != _viewport)
        {
            FitViewport();
            Recycle();
        }
    }

    private void FitViewport()
    {
        _viewport = Size;
        var size = _viewport - Padding.Size;
        size[Along] = _layout.Length;
        _content.Size = size;
        _shown.ForEach(PlaceRow);
    }

    private void Recycle()
    {
        for (var i = _shown.Count - 1; i >= 0; i--)
        {
            if (GetItemOutsideType(_shown[i].Index) != OutsideType.InView)
            {
                Release(i);
            }
        }

        var (first, end) = _layout.Candidates(ViewStart, ViewEnd);
        for (var index = first; index < end; index++)
        {
            if (GetItemOutsideType(index) == OutsideType.InView && PositionOf(index) < 0)
            {
                Take(index);
            }
        }
    }

    private int PositionOf(int index)
    {
        var position = _shown.Count - 1;
        while (position >= 0 && _shown[position].Index != index)
        {
            position--;
        }

        return position;
    }

    private void Take(int index)
    {
        var template = _templates[_kinds[index]];
        var item = new ShownItem(index, template, template.Pool.Request());
        _shown.Add(item);
        item.Row.Root.Active = true;
        item.Row.Root.Means(index);
        PlaceRow(item);
        template.Refresh(item.Row, index);
    }

    private void Release(int position)
    {
        var (index, template, row) = _shown[position];
        _shown.RemoveAt(position);
        row.Root.Active = false;
        template.Pool.Recycle(row);
        template.Hide?.Invoke(row, index);
    }

    private void PlaceRow(ShownItem item)
    {
        var place = _layout[item.Index];
        var room = (_viewport - Padding.Size)[Across];
        var breadth = item.Template.FixedSize[Across] is > 0 and var given ? given : (room + Gap) / Lanes - Gap;
        var inLine = Math.Min(Lanes, Count - item.Index / Lanes * Lanes);
        var indent = IsAlignmentCenter ? (room + Gap - inLine * (breadth + Gap)) / 2 : 0;
        var across = indent + place.Lane * (breadth + Gap);
        item.Row.Root.Place(Horizontal
            ? new Rect(place.Start, across, place.Length, breadth)
            : new Rect(across, place.Start, breadth, place.Length));
    }

    /// <summary>The kind of an item, and its length when that is not its template's.</summary>
    public readonly record struct ItemInfo(int Kind, float Length = 0);

    private readonly record struct ShownItem(int Index, Template Template, ViewComponents Row);

    private sealed class Template
    {
        public Template(Type rowType, Func<ViewComponents> create)
        {
            RowType = rowType;
            Pool = new ObjectPool<ViewComponents> { OnCreate = create };
            var first = create();
            FixedSize = new Vector2(first.Root.Width.Pixels, first.Root.Height.Pixels);
            first.Root.Active = false;
            Pool.Recycle(first);
        }

        public Type RowType { get; }
        public ObjectPool<ViewComponents> Pool { get; }
        public Vector2 FixedSize { get; }
        public Action<ViewComponents, int> Refresh { get; set; } = null!;
        public Action<ViewComponents, int>? Hide { get; set; }

        public float LengthAlong(int axis) =>
            FixedSize[axis] > 0
                ? FixedSize[axis]
                : throw new InvalidOperationException($"The template {RowType.Name} needs a size along its list.");
    }
}
