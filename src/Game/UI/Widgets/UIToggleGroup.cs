namespace Game.UI;

/// <summary>A row of toggles of which one is on, as a tab bar.</summary>
public sealed class UIToggleGroup : Row
{
    private Toggle[] _toggles = [];

    /// <summary>Lets a click on the chosen toggle switch it off, which leaves none chosen.</summary>
    public bool AllowSwitchOff { get; set; }

    public IReadOnlyList<Toggle> Toggles => _toggles;

    /// <summary>The position of the toggle that is on, or -1.</summary>
    public int Selected { get; private set; } = -1;

    /// <summary>What <see cref="Selected"/> was before the last change.</summary>
    public int LastSelected { get; private set; } = -1;

    /// <summary>Raised with the new position after the toggles have changed.</summary>
    public Signal<int> Changed { get; } = new();

    public void Select(int index)
    {
        if (index == Selected)
        {
            return;
        }

        (LastSelected, Selected) = (Selected, index);
        _toggles.ElementAtOrDefault(LastSelected)?.IsOn = false;
        _toggles.ElementAtOrDefault(index)?.IsOn = true;
        Changed.Raise(index);
    }

    /// <summary>Takes up the toggles again, after some were added from a template.</summary>
    public void Collect()
    {
        var known = _toggles;
        _toggles = [.. Children.OfType<Toggle>()];
        foreach (var toggle in _toggles.Except(known))
        {
            (toggle.Exclusive, toggle.Sound) = (!AllowSwitchOff, "tab");
            toggle.Changed.Add(isOn => OnToggled(toggle, isOn));
        }

        Select(Array.FindIndex(_toggles, toggle => toggle.IsOn));
    }

    protected override void OnBuilt() => Collect();

    private void OnToggled(Toggle toggle, bool isOn)
    {
        if (isOn)
        {
            Select(Array.IndexOf(_toggles, toggle));
        }
        else if (!Array.Exists(_toggles, other => other.IsOn) && toggle == _toggles.ElementAtOrDefault(Selected))
        {
            Select(-1);
        }
    }
}
