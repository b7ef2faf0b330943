namespace Game.Debug;

/// <summary>The frame rate and the game state, in a corner above every view of a debug build.</summary>
public sealed class DebugOverlay : Label
{
    private const float RefreshSeconds = 0.5f;

    private float _seconds;
    private int _frames;

    protected override void Tick(float seconds)
    {
        _frames++;
        _seconds += Time.UnscaledDelta;
        if (_seconds >= RefreshSeconds)
        {
            Text = $"{_frames / _seconds:F0} fps, {GameControl.GetInstance().GameStateMachine.CurrentState?.GetType().Name}";
            (_frames, _seconds) = (0, 0);
        }
    }

    // After the view layers, which would cover it.
    [GameStep(GamePhase.Start, 9, 9)]
    private static void ShowInDebugBuilds()
    {
        if (GameConstants.DEBUG_MODEL)
        {
            ViewFiles.Build(nameof(DebugOverlay), CanvasRoot.Main);
        }
    }
}
