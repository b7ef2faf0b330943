namespace Game.UI;

/// <summary>A notice with one button; a tap beside it cancels.</summary>
public sealed class UIInfoModel : UIModel
{
    public string TitleKey { get; set; } = "";
    public string ContentKey { get; set; } = "";
    public string BtnKey { get; set; } = "";
    public bool IsDangerous { get; set; }
    public Action? OnClickBtn { get; set; }
    public Action? OnClickCancel { get; set; }
}
