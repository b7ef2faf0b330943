namespace Game.UI;

/// <summary>Shows its node for a while.</summary>
public sealed class UIBlinkImage : TweenPerformer
{
    public void Show(float seconds)
    {
        Node.Active = true;
        Play(Tween.Timer(seconds, () => Node.Active = false));
    }
}
