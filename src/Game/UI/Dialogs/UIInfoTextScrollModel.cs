namespace Game.UI;

/// <summary>A long text, such as the rules of a feature.</summary>
public sealed class UIInfoTextScrollModel : UIModel
{
    public string TitleKey { get; set; } = "common_help";
    public string ContentKey { get; set; } = "";
}
