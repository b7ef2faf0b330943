namespace Game.UI;

public static class ScrollRectSlideToTarget
{
    private const float DurationTime = 0.38f;

    /// <summary>Glides until a widget of the content lies in the middle; a new glide ends the last without its callback.</summary>
    public static Tween StartSlide(this ScrollView view, Widget target, Action? callback = null, float duration = 0) =>
        view.GlideTo(view.OffsetCentering(target), duration > 0 ? duration : DurationTime).OnComplete(callback);
}
