namespace Game.Net;

/// <summary>What the upgrade dialog shows. Each text is a key or, before the tables are loaded, the text itself.</summary>
public sealed class UIUpgradeConfirmModel : UIModel
{
    public required string TitleKey { get; init; }
    public required string ContentKey { get; init; }
    public required string BtnConfirmKey { get; init; }
    public string BtnCancelKey { get; init; } = "";

    /// <summary>The dialog stays open afterwards.</summary>
    public Action? OnClickConfirm { get; init; }

    public Action? OnClickCancel { get; init; }
    public bool ShowDiamond { get; init; }
    public bool OnlyConfirm { get; init; }
    public Sprite? ConfirmSprite { get; init; }
}
