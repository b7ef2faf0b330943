using System.Globalization;

namespace Game.Debug;

/// <summary>The frame rate, in a corner above every view of a debug build; red when the game stutters.</summary>
public sealed class FPSShow : Label
{
    private const float UpdateInterval = 0.5f;
    private const float LeastFluent = 20;

    private float _seconds;
    private int _frames;

    protected override void Tick(float seconds)
    {
        _frames++;
        _seconds += Time.UnscaledDelta;
        if (_seconds < UpdateInterval)
        {
            return;
        }

        var fps = _frames / _seconds;
        Text = string.Create(CultureInfo.InvariantCulture, $"FPS:{fps:F2}");
        Color = fps > LeastFluent ? Color.White : Theme.ColorOf("text-short");
        (_frames, _seconds) = (0, 0);
    }

    // After the view layers, which would cover it.
    [GameStep(GamePhase.Start, 9, 9)]
    private static void ShowInDebugBuilds()
    {
        if (GameConstants.DEBUG_MODEL)
        {
            ViewFiles.Build(nameof(FPSShow), CanvasRoot.Main);
        }
    }
}
