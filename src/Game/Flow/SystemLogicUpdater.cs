namespace Game.Flow;

/// <summary>The heartbeat of everything that changes with time during play: runs the steps of <see cref="GamePhase.Logic"/>.</summary>
public sealed class SystemLogicUpdater : SingletonObject<SystemLogicUpdater>, IChangeUser
{
    private bool _running;

    [GameStep(GamePhase.StartUp, 39)]
    public void Init() => _running = true;

    public void Update()
    {
        if (_running)
        {
            GameSteps.GetInstance().Run(GamePhase.Logic);
        }
    }

    public void Release() => _running = false;

    public void ChangeUser() => Release();
}
