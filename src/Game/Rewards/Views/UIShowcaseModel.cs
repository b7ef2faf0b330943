/*
 * Carries what UIShowcaseView shows for one thing, fixed at construction, with an optional
 * callback for its closing.
 */
namespace Game.Rewards;

public sealed class UIShowcaseModel(RewardLook look, string titleKey, string note, string hintKey, Action? onClose = null) : UIModel
{
    public RewardLook Look { get; } = look;

    public string TitleKey { get; } = titleKey;

    public string Note { get; } = note;

    public string HintKey { get; } = hintKey;

    public Action? OnCloseCB { get; } = onClose;
}
