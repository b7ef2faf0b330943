using System.Collections;

namespace Game.Core;

/// <summary>Shows another skin on the figure of its node for a while, and then rests before it takes the next request.</summary>
public sealed class SpineAnimationUtil : Component
{
    private Routine? _switching;

    public void SwitchSkin(string name, float duration, float wait)
    {
        if (IsRunning && _switching is not { IsDone: false } && Node.Get<Figure>() is { } figure && figure.HasSkin(name))
        {
            _switching = Routine.Start(SkinSwitching(figure, name, duration, wait), Scope);
        }
    }

    public void Clear() => _switching?.Stop();

    protected override void OnDisable() => Clear();

    private static IEnumerator SkinSwitching(Figure figure, string name, float duration, float wait)
    {
        figure.SetSkin(name);
        yield return Wait.Seconds(duration);
        figure.SetSkin(Figure.DefaultSkin);
        yield return Wait.Seconds(wait);
    }
}
