namespace Engine.Canvas;

/// <summary>A button with two states; children named "on" and "off" show only in theirs.</summary>
public class Toggle : Button
{
    private bool _isOn;

    public Sprite? OnSprite { get; set; }

    public Sprite? OffSprite { get; set; }

    /// <summary>Makes it one of a set with its exclusive siblings, of which a click chooses exactly one, as with tabs.</summary>
    public bool Exclusive { get; set; }

    public Signal<bool> Changed { get; } = new();

    /// <summary>Setting it raises <see cref="Changed"/> when it differs.</summary>
    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value)
            {
                return;
            }

            SetSilently(value);
            Changed.Raise(value);
        }
    }

    public override bool HoldsChoice => true;

    /// <summary>The second half of a double tap does not take back what the first one set.</summary>
    public override int Meaning => HashCode.Combine(base.Meaning, IsOn);

    public void SetSilently(bool isOn)
    {
        _isOn = isOn;
        ShowState();
        if (!isOn || !Exclusive || Parent is null)
        {
            return;
        }

        foreach (var sibling in Parent.Children.OfType<Toggle>().Where(it => it != this && it.Exclusive).ToArray())
        {
            sibling.IsOn = false;
        }
    }

    protected internal override void OnBuilt() => ShowState();

    protected override void Act() => IsOn = Exclusive || !IsOn;

    private void ShowState()
    {
        Sprite = (_isOn ? OnSprite : OffSprite) ?? Sprite;
        Find("on")?.Active = _isOn;
        Find("off")?.Active = !_isOn;
    }
}
