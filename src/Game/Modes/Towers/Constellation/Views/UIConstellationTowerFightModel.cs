namespace Game.Modes.Towers;

/// <summary>The outcome of a battle or a sweep; without contents it is a defeat.</summary>
public sealed class UIConstellationTowerFightModel(DropResult? contents) : UIModel
{
    public DropResult? Contents => contents;

    public bool IsSuccessed => contents != null;

    /// <summary>After a battle: fight on, or go back to the tower.</summary>
    public bool IsShowButtons { get; init; }

    /// <summary>Runs when the window closes without leading into another battle.</summary>
    public Action? OnCloseCB { get; init; }
}
