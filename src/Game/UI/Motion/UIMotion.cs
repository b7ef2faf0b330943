namespace Game.UI;

/// <summary>
/// The game's own small motions. They run in real time, whatever the speed of the battle, and replace what the node was doing.
/// </summary>
public static class UIMotion
{
    private const int CascadedRows = 8;
    private const float RefusalSwing = 12;

    /// <summary>Grows into place with a little overshoot.</summary>
    public static Tween PopIn(this Node node, float from = 0.85f, float delay = 0)
    {
        node.KillTweens(complete: true);
        node.SetScale(delay > 0 ? 0 : from);
        return Tween.Value(from, 1, Theme.NumberOf("pop-seconds"), node.SetScale).WithEase(Ease.OutBack).WithDelay(delay).WithTarget(node)
            .Unscaled();
    }

    /// <summary>Rises into place while fading in.</summary>
    public static Tween SlideIn(this Node node, float delay = 0)
    {
        node.KillTweens(complete: true);
        node.Alpha = 0;
        var distance = Theme.NumberOf("slide-distance");
        return Tween.Value(0, 1, Theme.NumberOf("slide-seconds"), share =>
        {
            node.Alpha = share;
            node.LocalPosition = new Vector2(0, distance * (1 - share));
        }).WithEase(Ease.OutCubic).WithDelay(delay).WithTarget(node).Unscaled();
    }

    /// <summary>Slides the first children in, one shortly after the other, as the rows of a list that opens.</summary>
    public static void Cascade(this Node parent) => Cascade(parent.Children.Where(child => child.Active));

    public static void Cascade(IEnumerable<Node> rows)
    {
        foreach (var (index, row) in rows.Take(CascadedRows).Index())
        {
            row.SlideIn(index * Theme.NumberOf("row-delay"));
        }
    }

    /// <summary>Swells for a moment, to say that something has changed.</summary>
    public static Tween Bump(this Node node, float scale = 1.12f)
    {
        node.KillTweens(complete: true);
        return node.Pulse(scale).Unscaled();
    }

    /// <summary>Shakes its head, to say no.</summary>
    public static Tween Refuse(this Node node)
    {
        node.KillTweens(complete: true);
        UIManager.GetInstance().PlayOneShot("error");
        return node.Shake(new Vector2(RefusalSwing, 0), 0.25f, vibrato: 16).Unscaled();
    }

    /// <summary>Rattles a padlock until it bursts off in a puff, and leaves it hidden.</summary>
    public static Tween BurstOff(this Node padlock, EffectView puff, Action? then = null)
    {
        padlock.Active = true;
        return new Sequence()
            .Then(padlock.Shake(new Vector2(8, 0), 0.5f, vibrato: 20))
            .Call(puff.Play)
            .Then(padlock.TweenScale(0, 0.2f).WithEase(Ease.InBack))
            .WithTarget(padlock).Unscaled()
            .OnComplete(() =>
            {
                padlock.Active = false;
                padlock.SetScale(1);
                then?.Invoke();
            });
    }

    /// <summary>Counts a number up on a label and ends with a pulse.</summary>
    public static Tween CountUp(this Label label, double from, double to, Func<double, string> format)
    {
        label.KillTweens(complete: true);
        return Tween.Value(0, 1, Theme.NumberOf("count-seconds"), share => label.Text = format(double.Lerp(from, to, share)))
            .WithTarget(label).Unscaled().OnComplete(() => label.Pulse().Unscaled());
    }
}
