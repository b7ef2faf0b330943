/*
 * Carries the texts, callback and behaviour flags of a one-button message; all but the backdrop
 * flag are fixed at construction.
 */
namespace Game.UI;

/// <summary>A message with one button that must be acknowledged, above everything else.</summary>
public sealed class UICommonPopupTipsModel(
    string? titleKey, string? descKey, string? buttonKey = null,
    Action<object?>? onAccept = null, object? userdata = null, bool autoClose = true) : UIModel
{
    public string? TitleKey { get; } = titleKey;
    public string? DescKey { get; } = descKey;
    public string? ButtonKey { get; } = buttonKey;
    public Action<object?>? OnClickAcceptButtonCB { get; } = onAccept;
    public object? Userdata { get; } = userdata;
    public bool AutoCloseWhenClickOKButton { get; } = autoClose;
    /// <summary>
    /// The view copies this once per opening, so a change made while it is open waits for the next
    /// one.
    /// </summary>
    public bool EnableClickAroundToClose { get; set; }
}
