namespace Game.UI;

/// <summary>A legend: one sprite and one text for each line.</summary>
public sealed class UIInfoDescModel : UIModel
{
    public string TitleKey { get; set; } = "";
    public List<string> TextItemKeys { get; set; } = [];
    public List<string> ImageItemNames { get; set; } = [];
}
