/*
 * Hands UITutorialView the one step that it shows per opening.
 */
namespace Game.Guides;

public sealed class UITutorialModel(TutorialStep step) : UIModel
{
    public TutorialStep tutorialStep { get; } = step;
}
