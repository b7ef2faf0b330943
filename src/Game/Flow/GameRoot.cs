using ZubrTool;

namespace Game.Flow;

/// <summary>
/// The one component through which the engine drives the game. What it runs is declared by <see cref="GameStepAttribute"/>.
/// </summary>
public sealed class GameRoot : Singleton<GameRoot>
{
    private bool _started;

    /// <summary>Puts the game on the stage; it starts with the next frame.</summary>
    public static GameRoot Launch() => Instance;

    /// <summary>Called by the host once Google has signed the player out.</summary>
    public void GoogleLogoutCallBack(string result)
    {
        Log.Info("GoogleLogoutCallBack " + result);
        VuVariRUV.Instance.LogoutGoogleCallBack();
    }

    protected override void OnCreate()
    {
        // It reads the build definition, and with it the debug switch that later steps ask for.
        ResourceManager.GetInstance();
        GameSteps.GetInstance().Run(GamePhase.Created);
    }

    protected override void OnStart() => ConsentStep.Run(StartNext);

    protected override void OnUpdate()
    {
        if (_started)
        {
            GameSteps.GetInstance().Run(GamePhase.Frame);
        }
    }

    protected override void OnFocus(bool focused)
    {
        Log.Info($"OnApplicationFocus {focused}");
        MSG_SYSTEM_LEAVE.Post(!focused);
    }

    protected override void OnHidden(bool hidden)
    {
        Log.Info($"Minimised {hidden}");
        GameControl.GetInstance().OnAway(hidden);
    }

    protected override void OnPause(bool paused)
    {
        Log.Info($"OnApplicationPause {paused}");
        MSG_SYSTEM_PAUSE.Post(paused);
    }

    protected override void OnQuit() => MSG_SYSTEM_QUIT.Post();

    private void StartNext()
    {
        Time.TargetFrameRate = GameConstants.GAME_FRAME;
        GameSteps.GetInstance().Run(GamePhase.Start);
        _started = true;
    }
}
