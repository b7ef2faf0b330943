namespace Engine.Canvas;

/// <summary>A button that shows one of several options, and opens the list of them above the rest of the canvas.</summary>
public class Dropdown : Button
{
    private const float ListGap = 4;

    private int _index;
    private Widget? _list;

    /// <summary>Setting them keeps the index as far as it fits, and raises nothing.</summary>
    public IReadOnlyList<string> Options
    {
        get;
        set
        {
            field = value;
            CloseList();
            SetSilently(_index);
        }
    } = [];

    /// <summary>The theme style of the image behind the open list.</summary>
    public string ListStyle { get; set; } = "";

    /// <summary>The theme style of the toggle that stands for one option in the open list.</summary>
    public string OptionStyle { get; set; } = "";

    public float OptionHeight { get; set; } = 72;

    /// <summary>How many options the list shows before it scrolls; half of one hints at the rest.</summary>
    public float ShownOptions { get; set; } = 6.5f;

    public Signal<int> Changed { get; } = new();

    /// <summary>Raises <see cref="Changed"/> also when the option that is chosen already is chosen again.</summary>
    public bool AlwaysCallback { get; set; }

    public override bool HoldsChoice => true;

    /// <summary>The chosen option; setting it raises <see cref="Changed"/> when it differs.</summary>
    public int Index
    {
        get => _index;
        set
        {
            var before = _index;
            SetSilently(value);
            if (_index != before)
            {
                Changed.Raise(_index);
            }
        }
    }

    public bool IsOpen => _list is not null;

    public void SetSilently(int index)
    {
        _index = Math.Clamp(index, 0, Math.Max(0, Options.Count - 1));
        Text = Options.Count > 0 ? Options[_index] : "";
    }

    public void CloseList()
    {
        _list?.Active = false;
        _list?.Destroy();
        _list = null;
    }

    protected override void Act()
    {
        if (!IsOpen && Options.Count > 0)
        {
            OpenList();
        }
    }

    protected override void OnActiveInTreeChanged()
    {
        base.OnActiveInTreeChanged();
        CloseList();
    }

    private void OpenList()
    {
        var list = _list = WidgetBuilder.Create<Image>(this, ListStyle);
        var height = Math.Min(Options.Count, ShownOptions) * OptionHeight + list.Padding.Vertical;
        var fitsBelow = WorldRect.MaxY + ListGap + height <= Screen.Size.Y;
        (list.Floating, list.Overlay) = (true, 1);
        list.Place(new Rect(0, fitsBelow ? Size.Y + ListGap : -ListGap - height, Size.X, height));

        // The list takes the pointer all over the screen, so that a tap beside it closes it and does nothing else.
        list.TapMargin = Screen.TallestHeight;
        list.Clicked.Add(CloseList);

        var window = WidgetBuilder.Create<ScrollView>(list);
        var rows = WidgetBuilder.Create<Column>(window);
        for (var i = 0; i < Options.Count; i++)
        {
            AddOption(rows, i);
        }

        window.Offset = window.OffsetCentering((Widget)rows.Children[_index]);
    }

    private void AddOption(Column rows, int index)
    {
        var option = WidgetBuilder.Create<Toggle>(rows, OptionStyle);
        (option.Name, option.Text, option.Height) = ($"option{index}", Options[index], OptionHeight);
        option.SetSilently(index == _index);
        option.Clicked.Add(() =>
        {
            CloseList();
            var isSame = index == _index;
            Index = index;
            if (isSame && AlwaysCallback)
            {
                Changed.Raise(index);
            }
        });
    }
}
