namespace Game.UI;

/// <summary>A question with two buttons. Every key may also be a finished text.</summary>
public sealed class UIInfoConfirmModel : UIModel
{
    public string TitleKey { get; set; } = "";
    public string ContentKey { get; set; } = "";
    public string BtnConfirmKey { get; set; } = "";
    public string BtnCancelKey { get; set; } = "";
    public Action? OnClickConfirm { get; set; }
    public Action? OnClickCancel { get; set; }
    public bool IsCloseUIByConfirmOnclick { get; set; } = true;
    public bool OnlyConfirm { get; set; }

    /// <summary>Makes the confirm button red, for leaving or deleting.</summary>
    public bool IsDangerous { get; set; }

    /// <summary>Gives the confirm button the style "grave", for paying a price or giving something up.</summary>
    public bool IsGrave { get; set; }
}
