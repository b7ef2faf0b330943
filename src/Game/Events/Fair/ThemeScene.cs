/*
 * Open chooses the run, starts the systems on it, then checks heroes, ranking and tasks, and puts
 * up the screens last, when the state they show is ready. Close takes the task module off the
 * automatic checks and releases the systems.
 */
namespace Game.Events.Fair;

/// <summary>A stay in a theme: the run's copy of the progress takes over from the main game's, and its screens go up.</summary>
public sealed class ThemeScene : IModeScene
{
    public void Open(object? parameter)
    {
        // The parameter has to be a boxed int, the theme id; null or another type throws.
        ActivityThemeSystem.GetInstance().OnEnterActivityThemeStatus((int)parameter!);
        var systems = SystemsManager_ActivityTheme.GetInstance();
        // The systems are bound to the run that is current at this moment, so it has to be chosen
        // before.
        systems.Init(ActivityThemeProxy.CurrentStorageHelper);
        PropertyManager.GetInstance().Init(GameConstants.GAME_STATE_ACTIVITY_THEME);
        ActivityThemeSystem.CheckIsOwnBasicRole_SpecialRole();
        ActivityThemeRankSystem.CheckCurrentTheme();
        TaskSystem.GetInstance().AddAutoCheckTaskModule(TaskModuleEnum.ActivityThemeTask);
        ActivityThemeTaskSystem.ActiveTask();
        // Follows the activation: if the current task was collected already, the chain moves on to
        // one added behind it.
        ActivityThemeTaskSystem.CheckIsNeedRool2Next();

        var views = UIManager.GetInstance();
        views.Open<UISkillView>(new UISkillModel { IsActivityThemeLevel = true });
        views.Open<UILevelMsgView>();
        views.Open<UIActivityThemeMainView>();
    }

    public void Close()
    {
        ActivityThemeRankSystem.CheckCurrentTheme();
        TaskSystem.GetInstance().RemoveAutoCheckTaskModule(TaskModuleEnum.ActivityThemeTask);
        SystemsManager_ActivityTheme.GetInstance().Release();
    }

    [GameStep(GamePhase.Start, 35)]
    private static void Install() => GameControl.State<GameActivityTheme>().Scene = new ThemeScene();
}
