namespace Game.UI;

/// <summary>A plain dialog with an icon; the texts may be keys.</summary>
public sealed class UICommonDialogModel(string title, string content, string icon = "") : UIModel
{
    public string title { get; } = title;
    public string content { get; } = content;
    public string icon { get; } = icon;
}
