using static Game.Config.GameConstants;

namespace Game.Events.Fair;

/// <summary>
/// A themed activity, entered with the theme's id. Its scene switches to the theme's copy of the progress and opens the screens;
/// the state then plays the theme's levels.
/// </summary>
public sealed class GameActivityTheme(GameControl owner) : ModeState(GAME_STATE_ACTIVITY_THEME, owner)
{
    private LevelSystem? _levelSystem;
    private long? _owedSince;

    private static RTSActivityThemeItemData Theme => ActivityThemeProxy.CurrentStorageHelper;

    public override void ListenForEntry(GameLevel level) =>
        MSG_GAMESTATE_TRANS_2_ACTIVITY_THEME.Listen(level.Scope, themeId => level.GoTo(this, themeId));

    public override void BindStateTransiform()
    {
        AddTransition(GAME_STATE_LOGOUT, MSG_GAMESTATE_TRANS_2_LOGOUT);
        AddTransition(GAME_STATE_LEVEL, MSG_GAMESTATE_TRANS_2_LEVEL);
    }

    public override void Update(GameControl owner)
    {
        _levelSystem?.Update();
        base.Update(owner);
    }

    protected override void Enter(object? parameter)
    {
        var enteredIn = new ScheduledTheme((int)parameter!).GetActivityState();
        MSG_ACTIVITY_THEME_CHANGE_STATE.Listen(Scope, (themeId, state) =>
        {
            if (themeId.Equals(parameter) && state != enteredIn && state is ActivityState.CD or ActivityState.CLOSE)
            {
                ShowEndNotice();
            }
        });
        MSG_LEVEL_ACTIVITY_THEME_GOTO_EPISODE.Listen(Scope, OnReceiveJumpLevelMsg);
        base.Enter(parameter);

        GameCamera.GetInstance().AdaptToMode(GameCamera.Type.Slime);
        CheckActivityThemeLevelConfig();
        Launch();
        SoundManager.GetInstance().PlayMusic("bgm");
        DoubleSpeedCombatSystem.GetInstance().Init();
        SendOnHookAward();
        MSG_SYSTEM_QUIT.Listen(Scope, NoteStay);
        Scope.Every(TimeHelper.SecondsPerMinute * TimeHelper.MillisecondsPerSecond, NoteStay);
        MSG_MAIN_GAME_STATUS_CHANGED.Post(true);
    }

    protected override void Leave()
    {
        MSG_MAIN_GAME_STATUS_CHANGED.Post(false);
        Theme.LastLeaveTime = TimeHelper.GetTimeStamp();
        _levelSystem?.Release();
        _levelSystem = null;
        DoubleSpeedCombatSystem.GetInstance().Release();
        SkillAuraManager.GetInstance().Release();
        base.Leave();
    }

    // A level that was won just before the player left is not played again, unless it is the last one.
    private static void CheckActivityThemeLevelConfig()
    {
        var level = LevelTableDataCenter.GetInstance().GetLevelTableData(Theme.CurrentEpisodeID);
        if (level == null || LevelReminder.GetInstance().PassCount(level.levelID) <= 0)
        {
            return;
        }

        var isLast = level.nextLevelID < 1;
        Theme.CurrentEpisodeID = isLast ? level.levelID : level.nextLevelID;
        Theme.CurrentEpisodeMode = isLast ? LEVEL_MODEL_LOOP : LEVEL_MODEL_SEQUENCE;
    }

    private void SendOnHookAward()
    {
        _owedSince = null;
        if (UIActivityThemeOnHookAwardModel.For(Theme) is { } award)
        {
            _owedSince = Theme.LastLeaveTime;
            UIManager.GetInstance().Open<UIActivityThemeOnHookAwardView>(award);
        }
    }

    // The game may end in here without leaving. Time in the theme earns nothing, but what is owed and not yet collected stays owed.
    private void NoteStay()
    {
        if (Theme.LastLeaveTime != _owedSince)
        {
            Theme.LastLeaveTime = TimeHelper.GetTimeStamp();
        }
    }

    private void Launch()
    {
        _levelSystem?.Release();
        _levelSystem = new LevelSystem(LevelModelHandler.GetInstance().FormatForLSC());
        _levelSystem.LaunchActivityThemeLevel(Theme.CurrentEpisodeID, Theme.RoleData.CurrentRoleID);
    }

    private void OnReceiveJumpLevelMsg(int levelId)
    {
        if (DEBUG_MODEL)
        {
            (Theme.CurrentEpisodeID, Theme.CurrentEpisodeMode) = (levelId, LEVEL_MODEL_SEQUENCE);
            Launch();
        }
    }
}
