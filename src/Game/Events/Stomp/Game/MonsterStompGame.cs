using LogicUtils;

namespace Game.Events.Stomp;

/// <summary>Plays one level at a time, each in a fresh world that ends with it. A game that is left is not kept.</summary>
public sealed class MonsterStompGame(ISaveContainer<RTSPurchaseEventMonsterStomp> container)
{
    private LogicEnvironment? _environment;

    /// <summary>The rules of the running game.</summary>
    public MonsterStompServiceLogic? Logic { get; private set; }

    public void NewGame(int level)
    {
        QuitGame();
        _environment = new LogicEnvironment();
        Logic = new MonsterStompServiceLogic(level);
        _environment.RegisterScheduler(new SchedulerUpdateEarlier());
        _environment.RegisterScheduler(new SchedulerUpdateStandard());
        _environment.RegisterService(new ServiceObjectPool(BuildTemplate));
        _environment.RegisterService(new MonsterStompServiceSave(container));
        _environment.RegisterService(Logic);
    }

    public void QuitGame()
    {
        _environment?.Dispose();
        (_environment, Logic) = (null, null);
    }

    public void Update(float seconds)
    {
        Logic?.FrameTime = seconds;
        _environment?.Update();
    }

    // A raider is named by its figure, anything else by its view file.
    private static Widget? BuildTemplate(string name)
    {
        if (ViewFiles.Exists(name))
        {
            return ViewFiles.Build(name, null);
        }

        var raider = ViewFiles.Build("MonsterStompRaider", null);
        raider.Require<FigureView>("Body").Figure = name;
        return raider;
    }
}
