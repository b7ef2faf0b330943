namespace Game.Meta;

/// <summary>Names the page that the missions screen starts on; without one, a page with something to collect is chosen.</summary>
public sealed class UIMissionsModel(string defaultPanelName = "") : UIModel
{
    public string DefaultPanelName { get; } = defaultPanelName;
}
