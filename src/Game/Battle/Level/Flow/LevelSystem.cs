/*
 * Keeps one Episode at a time and chains level to level. Launch, InsertEpisode and SwitchLevel
 * lead to UseTeam and then InitEpisode, which builds and launches the episode. When it is judged,
 * OnEpisodeUpdate writes the progress and starts the settlement, whose end leads through
 * OnGotoEpisode to SwitchLevel and so to the next episode. The messages listened to in the
 * constructor set the loop or sequence mode, add up gold and ask for level changes, until Release
 * ends them.
 */
using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>Owns level play while a play state runs: starts levels, writes the progress when one is judged and picks the next.</summary>
public sealed partial class LevelSystem
{
    // A defeat up to this area sends the player one level back; a later one only makes the level loop.
    private const int LastEarlyDefeatArea = 3;

    private readonly LevelData _levelData;
    private readonly LevelReminder _levelReminder;
    private readonly SingleSlimeProtagonist _single = new();
    private readonly SequentialSlimeProtagonist _sequential = new();
    private readonly Scope _scope = new();
    private Episode? _episode;
    /// <summary>
    /// Gold from kills since the last SwitchLevel; _goldLevelID names the level it is reported
    /// under.
    /// </summary>
    private OperationData _levelGold;
    private int _goldLevelID;

    public LevelSystem(LevelSystemContext lsc)
    {
        (_levelData, _levelReminder) = lsc;
        // Gives GameServer a team object before any level starts; UseTeam fills it later and may
        // put _single in its place.
        GameServer.GetInstance().SetSlimeProtagonist(_sequential);
        MSG_LEVEL_JUDGE.Listen(_scope, OnLevelJudgeUpdate);
        MSG_COIN_CHANGED.Listen(_scope, OnModifyCoin);
        MSG_LEVEL_STAGE_UPDATE.Listen(_scope, OnLevelStageUpdate);
        MSG_LEVEL_GOTO_EPISODE_SINGLE.Listen(_scope, OnGotoEpisode);
        MSG_LEVEL_GOTO_EPISODE_SEQUENTIAL.Listen(_scope, SwitchLevel);
        MSG_LEVEL_TRY_EXIT.Listen(_scope, OnTryExitEpisode);
        MSG_LEVEL_DEBUG.Listen(_scope, OnRequiredDebugMSG);
    }

    private static LevelHelper Helper => LevelHelper.GetInstance();

    private static ThemeProgress Theme => Battlefield.Theme;

    private static List<int> SavedTeam => [.. ChooseRoleProxy.GetInstance().GetRoleIds()];

    /// <summary>Starts the current main-line level with the saved team.</summary>
    public void Launch()
    {
        _goldLevelID = MainLevelID();
        InsertEpisode(_goldLevelID, SavedTeam);
    }

    public void InsertEpisode(int insertLevelID, List<int> roles)
    {
        UseTeam(roles);
        InitEpisode(insertLevelID);
    }

    public void LaunchActivityThemeLevel(int currentEpisodeID, int roleID) => InsertEpisode(currentEpisodeID, [roleID]);

    public void LaunchNewChapter(int minLevelID, List<int> roleIDs)
    {
        // Progress is stored before the switch, because a minLevelID without a row makes
        // SwitchLevel fall back to Launch, which reads the stored main level.
        _levelData.AdvanceTo(minLevelID);
        _levelData.CurrentEpisodeMode = LEVEL_MODEL_SEQUENCE;
        SwitchLevel(minLevelID, roleIDs);
    }

    public void Update() => _episode?.Update();

    public void Release()
    {
        // The listeners go first, so that messages sent while the episode is released no longer
        // reach this object.
        _scope.Dispose();
        ReleaseEpisode();
    }

    /// <summary>Leaves the running level for another; -1 goes back to the main line. Without roles the current role fights alone.</summary>
    public void SwitchLevel(int levelID, List<int>? roles)
    {
        // The old level's gold must be sent before the sum and the id are overwritten below. Only
        // main-line levels report, and a sum of one or less is left out.
        if (_levelGold > OperationData.One && LevelCatalogue.TypeOf(_goldLevelID) == LEVEL_TYPE_MAIN)
        {
            BIEventHelper.SendLevelGold(_goldLevelID, _levelGold);
        }

        _levelGold = OperationData.Zero;
        _goldLevelID = levelID;
        CameraControl.GetInstance().SplashScreen(LEVEL_SWITCH_SPLASHSCREEN_TIME_OUT);
        ReleaseEpisode();
        if (LevelCatalogue.Find(levelID) != null)
        {
            UseTeam(roles);
            InitEpisode(levelID);
            return;
        }

        if (levelID != LevelTableData.None)
        {
            Log.Error($"Level {levelID} has no row in table \"level\"; going on with the main line.");
            Launch();
        }
        else if (!Switch2PreLevel())
        {
            Launch();
        }
    }

    /// <summary>Steps one main-line level back after an early defeat; false when the player stays.</summary>
    private bool Switch2PreLevel()
    {
        if (FindStepBack() is not { } previous)
        {
            return false;
        }

        _levelData.CurrentEpisodeIDOfMainType = previous;
        Launch();
        return true;
    }

    private int? FindStepBack()
    {
        var level = LevelCatalogue.Find(_levelData.CurrentEpisodeID);
        // With FailedIndex 3 in level 12, whose previousLevelID is 11, the answer is 11; with
        // FailedIndex 4 it is null. A level that ends a land is neither left nor entered this way.
        if (level?.levelType != LEVEL_TYPE_MAIN || Helper.FailedIndex > LastEarlyDefeatArea || LevelCatalogue.IsLandEnd(level.levelID))
        {
            return null;
        }

        return level.previousLevelID > 0 && !LevelCatalogue.IsLandEnd(level.previousLevelID) ? level.previousLevelID : null;
    }

    // A save may name a level that an update has removed.
    private int MainLevelID()
    {
        var stored = _levelData.CurrentEpisodeIDOfMainType;
        if (LevelCatalogue.Find(stored) == null)
        {
            Log.Error($"Error! OnTryExitEpisode CurrentEpisodeIDOfMainType[{stored}]");
            _levelData.AdvanceTo(LevelCatalogue.FirstMainLevel?.levelID ?? throw new InvalidDataException("There is no main-line level."));
        }

        return _levelData.CurrentEpisodeIDOfMainType;
    }

    private void UseTeam(List<int>? roles)
    {
        var currentRole = Player.GetInstance().CurrentRoleID;
        // Null and an empty list both give the current role alone, so team[0] exists below. They
        // differ in the team object: null takes _single, an empty list _sequential.
        var team = roles is { Count: > 0 } ? roles : [currentRole];
        _single.SetID(currentRole);
        _sequential.CopyToList(team);
        GameServer.GetInstance().SetSlimeProtagonist(roles == null ? _single : _sequential);
        SystemsManager.Current.roleSystem.EndPassivesOfOthers(team[0]);
    }

    private void InitEpisode(int levelID)
    {
        // After SwitchLevel there is nothing left to release, but a direct InsertEpisode needs
        // this. An id without a row throws only after the old episode is gone.
        ReleaseEpisode();
        var level = LevelCatalogue.Find(levelID) ?? throw new ArgumentException($"Level {levelID} has no row.");
        _levelData.CurrentEpisodeID = levelID;
        _episode = new Episode(level, OnEpisodeUpdate);
        _episode.Launch();
    }

    private void ReleaseEpisode()
    {
        var episode = _episode;
        // Cleared before Release is called, so that a call coming back here in the meantime finds
        // no episode to release twice.
        _episode = null;
        episode?.Release();
    }

    private void OnEpisodeUpdate(Episode episode, int judge, int judgement)
    {
        var level = episode.CurrentLTD;
        // A lost theme level is played again; a loss elsewhere leaves next null, which sends play
        // back to the main line after the settlement.
        var next = level.levelType == LEVEL_TYPE_ACTIVITY_THEME ? level : null;
        if (judge == LEVEL_ARE_JUDGE_SUCCESS)
        {
            Helper.FailedIndex = -1;
            _levelReminder.AddExperience(level.levelID);
            next = Advance(level);
        }
        else
        {
            // FindStepBack reads this once the settlement is over, so it must be written before
            // DoSettlement.
            Helper.FailedIndex = Helper.AreaData?.index ?? -1;
        }

        episode.DoSettlement(judgement, OnEpisodeSettlementFinished, next);
        MSG_EPISODE_JUDGE.Post(level.levelID, judge);
    }

    /// <summary>Writes the progress of a won level and answers the level that follows it, if any.</summary>
    private LevelTableData? Advance(LevelTableData level)
    {
        var next = LevelCatalogue.Find(level.nextLevelID);
        if (level.levelType == LEVEL_TYPE_ACTIVITY_THEME)
        {
            // A theme level without a follower is set to loop and stays the current one.
            if (next == null)
            {
                SetMode(level.levelID, LEVEL_MODEL_LOOP);
            }

            Theme.CurrentEpisodeID = (next ?? level).levelID;
            return next ?? level;
        }

        if (level.levelType != LEVEL_TYPE_MAIN)
        {
            return null;
        }

        // Winning the last level of a land moves no progress: the mode turns to loop, and the null
        // leads back to the stored main level.
        if (LevelCatalogue.IsLandEnd(level.levelID))
        {
            _levelData.CurrentEpisodeMode = LEVEL_MODEL_LOOP;
            return null;
        }

        if (next != null)
        {
            MoveMainLine(level, next);
        }

        return next;
    }

    private void MoveMainLine(LevelTableData from, LevelTableData to)
    {
        // AdvanceTo serves only a move upwards; a move to an equal or lower level changes just the
        // current main-line id.
        if (from < to)
        {
            _levelData.AdvanceTo(to.levelID);
            return;
        }

        _levelData.CurrentEpisodeIDOfMainType = to.levelID;
    }

    private void SetMode(int levelID, int mode)
    {
        // The main line and the theme keep separate modes; for other level types the call changes
        // nothing.
        switch (LevelCatalogue.TypeOf(levelID))
        {
            case LEVEL_TYPE_MAIN:
                _levelData.CurrentEpisodeMode = mode;
                break;
            case LEVEL_TYPE_ACTIVITY_THEME:
                Theme.CurrentEpisodeMode = mode;
                break;
        }
    }

    private void OnEpisodeSettlementFinished(LevelTableData? next) => OnGotoEpisode(next?.levelID ?? LevelTableData.None);

    /// <summary>The team that is at home in a level; null where the current role fights alone.</summary>
    private static List<int>? TeamOf(int levelID) => LevelCatalogue.TypeOf(levelID) switch
    {
        LEVEL_TYPE_MAIN => SavedTeam,
        LEVEL_TYPE_ACTIVITY_THEME => [Theme.CurrentRoleID],
        _ => null,
    };

    private void OnLevelJudgeUpdate(int levelID, int judge, int judgement)
    {
        // A defeat reported without an episode, or after its settlement, leaves the mode as it is.
        if (judge == LEVEL_ARE_JUDGE_FAIL && _episode is { IsSettled: false })
        {
            SetMode(levelID, LEVEL_MODEL_LOOP);
        }
    }

    private void OnLevelStageUpdate(int levelID, int stage)
    {
        if (stage == LEVEL_ARE_STAGE_PREPARE && Helper.AreaData?.type == AreaTypeEnum.Boss)
        {
            SetMode(levelID, LEVEL_MODEL_SEQUENCE);
        }

        _levelReminder.AddVisit(levelID);
    }

    private void OnModifyCoin(int currency, object total, MonitorOperation operation, object change, CurrencyObtainPass pass)
    {
        // Adds the change, not the total, and counts only gold gained by killing monsters.
        if (currency == CURRENCY_TYPE_GOLD && operation == MonitorOperation.Plus && pass == CurrencyObtainPass.击杀怪物
            && change is OperationData gold)
        {
            _levelGold += gold;
        }
    }

    private void OnGotoEpisode(int levelID) => SwitchLevel(levelID, TeamOf(levelID));

    private void OnTryExitEpisode()
    {
        // A current level without a row does not match either, so nothing happens then. The posted
        // message comes back through OnGotoEpisode, which picks the saved team.
        if (LevelCatalogue.Find(_levelData.CurrentEpisodeID) is { levelType: not LEVEL_TYPE_MAIN })
        {
            MSG_LEVEL_GOTO_EPISODE_SINGLE.Post(MainLevelID());
        }
    }
}
