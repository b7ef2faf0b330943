namespace Game.Roles;

/// <summary>Makes a button buy again and again while it is held: thirty times a second, in ever larger steps.</summary>
public sealed class HeldPurchase
{
    private const int CurveConfig = 46;
    private const float TickSeconds = 0.03333f;

    private readonly Button _button;
    private readonly Action<int> _buy;
    private readonly int _loopSoundID = UIManager.GetInstance().GetLoopSoundID();
    private int _ticksDone;

    private HeldPurchase(Button button, Action<int> buy)
    {
        _button = button;
        _buy = buy;
    }

    /// <param name="button">The button to watch.</param>
    /// <param name="buy">Called with the number of steps to buy.</param>
    public static void Attach(Button button, Action<int> buy)
    {
        var held = new HeldPurchase(button, buy);
        var listener = button.Add<LongPressListener>();
        listener.OnLongPressCallback = held.OnHeld;
        listener.OnLongPressOut = held.StopSound;
    }

    /// <summary>The steps per purchase after holding for so many seconds.</summary>
    public static int CalculateLongPressStepLevel(float pressedTime)
    {
        var steps = (pressedTime - BaseConfig.Float(CurveConfig)) / BaseConfig.Float(CurveConfig, 2) * BaseConfig.Float(CurveConfig, 3);
        return Math.Clamp((int)MathF.Round(steps), 1, BaseConfig.Int(CurveConfig, 4));
    }

    private void OnHeld(bool firstInvoke, float pressTime)
    {
        if (firstInvoke)
        {
            _ticksDone = 0;
            UIManager.GetInstance().PlayLoopSound(_loopSoundID, _button.Sound);
        }

        var ticks = (int)(pressTime / TickSeconds);
        if (ticks > _ticksDone)
        {
            _ticksDone = ticks;
            _buy(CalculateLongPressStepLevel(pressTime));
        }
    }

    private void StopSound() => UIManager.GetInstance().StopLoopSound(_loopSoundID);
}
