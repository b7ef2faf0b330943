namespace Game.Events.Fair;

public sealed class UIActivityThemeProgressMapModel : UIModel
{
    /// <summary>Leads back to where the map was opened.</summary>
    public Action? OnCloseCB { get; init; }
}
