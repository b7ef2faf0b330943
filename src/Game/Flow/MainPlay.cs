/*
 * Driven by game steps: Launch on entering the level, Update in its frames, Release on leaving.
 * The level system exists only between Launch and Release, which is why the other methods accept
 * null.
 */
namespace Game.Flow;

/// <summary>Runs a <see cref="LevelSystem"/> for as long as the main play state lasts.</summary>
public sealed class MainPlay : SingletonObject<MainPlay>
{
    private readonly Scope _stay = new();
    private LevelSystem? _levelSystem;

    [GameStep(GamePhase.LevelEntered, 10)]
    public void Launch()
    {
        _levelSystem = new LevelSystem(LevelModelHandler.GetInstance().FormatForLSC());
        MSG_LEVEL_LAUNCH_NEW_CHAPTER.Listen(_stay, OnLaunchNewChapter);
        // A battle context names its level and roles, so play starts with that episode; with any
        // other context, or none, the level system launches by itself.
        if (GameControl.State<GameLevel>().Contexts is not BattleContexts battle)
        {
            _levelSystem.Launch();
            return;
        }

        _levelSystem.InsertEpisode(battle.levelID, battle.chooseRoles);
    }

    [GameStep(GamePhase.LevelFrame, 1)]
    public void Update() => _levelSystem?.Update();

    [GameStep(GamePhase.LevelExited, 4)]
    public void Release()
    {
        _stay.Dispose();
        _levelSystem?.Release();
        _levelSystem = null;
    }

    private void OnLaunchNewChapter(int mainLandID)
    {
        // A negative level id starts nothing, while 0 is accepted.
        if (LevelCatalogue.Lands.GetMinLevelID(mainLandID) is >= 0 and var first)
        {
            _levelSystem?.LaunchNewChapter(first, ChooseRoleProxy.GetInstance().GetRoleIds());
        }
    }
}
