namespace Game.UI;

/// <summary>Blinks its node for a while, and hides it.</summary>
public sealed class UIBlinkImage : TweenPerformer
{
    private const float BlinkSeconds = 0.25f;

    public void Show(float seconds)
    {
        (Node.Active, Node.Alpha) = (true, 1);
        var blinks = (int)MathF.Round(seconds / BlinkSeconds);
        Play(Node.TweenAlpha(0, seconds / blinks).WithLoops(blinks).OnComplete(() => Node.Active = false));
    }
}
