namespace Game.Assets;

/// <summary>
/// Gives every button of the game its click sound and its analytics event; a button names another sound with its Sound property.
/// </summary>
public static class SoundButton
{
    [GameStep(GamePhase.Created, 1)]
    public static void Install() => Button.AnyClicked = PlayClickButtonSound;

    private static void PlayClickButtonSound(Button button)
    {
        BIEventHelper.SendClickButton(button);
        SoundManager.GetInstance().PlayOneshotSound(button.Sound);
    }
}
