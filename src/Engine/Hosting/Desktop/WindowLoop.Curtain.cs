namespace Engine;

// What the window shows while one step takes long, and how the picture behind it is prepared.
internal sealed partial class WindowLoop
{
    // Each picture of the curtain makes the work last longer.
    private static readonly TimeSpan LongestStill = TimeSpan.FromSeconds(0.1);

    private Widget? _curtain;

    private void ShowCurtain(Widget curtain)
    {
        var stepEnd = _clock.Elapsed;
        if (stepEnd - _frameStart < LongestStill)
        {
            return;
        }

        _curtain = curtain;
        Stage.MoveCurtain(curtain, (float)(stepEnd - _frameStart).TotalSeconds);
        _painter!.PaintAlone(curtain);
        var paintEnd = _clock.Elapsed;
        GraphicsDevice.Present();
        _options.FrameShown?.Invoke(new FrameCost(stepEnd - _frameStart, paintEnd - stepEnd, _clock.Elapsed - paintEnd));
        _frameStart = _stepEnd = _clock.Elapsed;
        _painter.OrderPictures(CanvasRoot.PanelsBut(curtain));
    }

    // The first frame behind the curtain has hundreds of pictures and texts to make. So it is painted piece by piece and unseen before.
    private void Rehearse(Widget curtain)
    {
        Stage.Curtain = curtain;
        _painter!.OrderPictures(CanvasRoot.PanelsBut(curtain));
        foreach (var panel in CanvasRoot.PanelsBut(curtain))
        {
            Stage.Breathe();
            _painter.PaintAlone(panel);
        }

        Stage.Breathe();
        Stage.LiftCurtain();
        _curtain = null;
    }
}
