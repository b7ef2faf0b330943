/*
 * Checks when lack of input puts the game to sleep and what wakes it again. Idle feeds the input
 * detector a share of the configured limit, while the sleep screen is worked through the host with
 * drags, taps and keys. Both tests read the result from the sleep flag of GameServer.
 */
namespace Game.Tests;

public sealed class SleepTests : IDisposable
{
    private const int PowerSavingSetting = 4;

    private readonly TestGame _game = TestGame.Boot();

    private static bool Asleep => GameServer.GetInstance().inSleepMode;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TheGameFallsAsleepOnlyWhenSwitchedOnAndLeftAlone()
    {
        SystemManagement.GetInstance().OpenSystemByGM(SystemIds.PowerSaving);
        Idle(0.6f);
        // Without this key press the idles around it would add up to 0.6 + 0.6 = 1.2 limits, so
        // the press has to start the count again.
        _game.Host.Press(Key.Space);
        Idle(0.6f);
        MSG_SETTING_CHANGED.Post(PowerSavingSetting, false);
        Idle(2);
        Assert.False(Asleep);

        MSG_SETTING_CHANGED.Post(PowerSavingSetting, true);
        Idle(1.1f);
        Assert.True(Asleep);
    }

    [Fact]
    public void ADragToTheEndOrTheEscapeKeyWakesTheGameButNoTapDoes()
    {
        // Sleep is asked for twice, yet one unlock has to end it, and the Power events below may
        // hold just one "1" and one "0".
        MSG_SYSTEM_SLEEP.Post(true);
        MSG_SYSTEM_SLEEP.Post(true);
        _game.Play(0.5);
        var slider = _game.Host.Require<Slider>("UISleepView/Unlock");
        Vector2 At(float share) => new(slider.WorldRect.X + (slider.WorldRect.Width * share), slider.WorldRect.Center.Y);

        _game.Host.Drag(At(0.05f), At(0.9f));
        _game.Host.Tap(At(0.99f));
        Assert.Equal((true, 0, "100%"), (Asleep, slider.Value, _game.TextOf("UISleepView/Power")));

        _game.Host.Drag(At(0.05f), At(0.99f));
        Assert.False(Asleep || _game.IsShown("UISleepView"));
        Assert.Equal(["1", "0"], _game.Events.Where(sent => sent.Name == "Power").Select(sent => sent.Parameters["power"]));

        MSG_SYSTEM_SLEEP.Post(true);
        _game.Play(0.5);
        _game.Host.Press(Key.Escape);
        Assert.False(Asleep);
    }

    // Only the detector is stepped, so that minutes of idling do not have to be played out.
    private static void Idle(float shareOfLimit)
    {
        // Stretches a single frame to the wanted time, since LongestFrame * Scale = shareOfLimit *
        // limit.
        Time.Scale = shareOfLimit * BaseConfig.Float(43, 1) / Time.LongestFrame;
        GameRoot.Instance.Enabled = false;
        Stage.Step(Time.LongestFrame);
        InputDetector.GetInstance().Update();
        GameRoot.Instance.Enabled = true;
        Time.Scale = 1;
    }
}
