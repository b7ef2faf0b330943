using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>One run of one level: builds its world, steps it, keeps its time limit and reports when it is won or lost.</summary>
public sealed class Episode
{
    private const int Started = 0;
    private const int Ended = 1;
    private const int NoTimeLimit = -1;
    private const int TimeOutWins = 1;

    private readonly Scope _scope = new();
    private readonly DelEpisodeUpdate _onJudged;
    private readonly int _mode;
    private readonly LevelEvent _levelEvent = new();
    private readonly SpriteManager _spriteManager;
    private readonly Field _field;
    private readonly LevelInstrument _instrument;
    private readonly BaseSettlement _settlement;
    private readonly AILogicManager _aiLogic;
    private bool _pause;
    private int _pauseRequests;
    private double? _limitStart;
    private float _limitSeconds;
    private bool _isReleased;

    public Episode(LevelTableData level, DelEpisodeUpdate onJudged)
    {
        // Read first, so that a faulty field file fails before anything has begun to listen.
        var tree = FieldLibrary.Load(level.levelResName);
        CurrentLTD = level;
        _onJudged = onJudged;
        _levelEvent.BindEvent();
        MSG_EPISODE_UPDATE.Post(CurLevelID, Started);

        var server = GameServer.GetInstance();
        server.SpriteHelper = _spriteManager = new SpriteManager();
        _field = new Field(CurLevelID, tree);
        server.map = new Map(_field);
        server.BattleLevel = new BattleLevel(level, server.map);
        _mode = LevelHelper.GetInstance().ModeOf(level.levelType);
        _instrument = new LevelInstrument(_field.Areas.Select(area => new LevelNormalEntity(area, level, _mode, _spriteManager)));
        server.LevelHelper.SetInstrument(_instrument);
        _levelEvent.SetProperties(_field);

        MSG_EPISODE_PAUSE.Listen(_scope, OnPauseRequest);
        MSG_LEVEL_JUDGE.Listen(_scope, OnLevelJudgeUpdate);
        MSG_LEVEL_LAUNCH_CHALLENGE.Listen(_scope, OnLaunchChallenge);
        MSG_LEVEL_STAGE_UPDATE.Listen(_scope, OnLevelStageUpdate);
        MSG_SYSTEM_PAUSE.Listen(_scope, OnPauseRequest);

        _aiLogic = new AILogicManager();
        _settlement = EpisodeSttlementHelper.CreateSttlement(level.levelType);
        _settlement.Init(this);
    }

    /// <summary>Called once, when the level as a whole is won or lost.</summary>
    public delegate void DelEpisodeUpdate(Episode episode, int judge, int judgement);

    public LevelTableData CurrentLTD { get; }

    public int CurLevelID => CurrentLTD.levelID;

    /// <summary>Whether the level has had its final judgement; later ones are ignored.</summary>
    public bool IsSettled { get; private set; }

    /// <summary>The settlement's own pause, while it shows its result.</summary>
    public bool Pause
    {
        get => _pause;
        set
        {
            // Thawing what is not frozen would end a boss's slow-motion fall.
            if (_pause != value)
            {
                _pause = value;
                FreezeFigures();
            }
        }
    }

    /// <summary>Whether more pauses than resumes have been asked for since the level began.</summary>
    public bool SystemPause => _pauseRequests > 0;

    public void Launch() => _instrument.Next(_mode);

    public void Update()
    {
        // Each step can end the level and start the next one before it returns.
        _settlement.Update();
        if (_isReleased || Pause || SystemPause)
        {
            return;
        }

        StepTimeLimit();
        if (!_isReleased)
        {
            _instrument.Update();
        }

        if (!_isReleased)
        {
            _aiLogic.Update();
        }
    }

    public void DoSettlement(int judgement, BaseSettlement.DelExecutionFinished onFinished, LevelTableData? nltd) =>
        _settlement.Execute(judgement, onFinished, nltd);

    public void Release()
    {
        if (_isReleased)
        {
            return;
        }

        _isReleased = true;
        MSG_EPISODE_UPDATE.Post(CurLevelID, Ended);
        _scope.Dispose();
        Scheduler.Scheduler.GetInstance().IsLevelPaused = false;
        _settlement.Release();
        _instrument.Release();

        var server = GameServer.GetInstance();
        IdentityBuilder.GetInstance().Reset(GAME_ID_SPRITE);
        _spriteManager.Release();
        server.SlimeProtagonist?.DisconnectSpriteEntity();
        _field.Release();
        _aiLogic.Release();
        _levelEvent.Release();
        server.LevelHelper.AreaData = null;
        server.LevelHelper.SetInstrument(null);
        server.partners = null;
        server.map = null;
        server.BattleLevel = null;
        server.SpriteHelper = null;
    }

    // A pause only puts this check off: a dungeon's limit counts the time spent in it on purpose, unlike the timer of a boss.
    private void StepTimeLimit()
    {
        if (_limitStart is not { } start)
        {
            return;
        }

        var remaining = _limitSeconds - (float)(Time.Now - start);
        if (remaining > 0)
        {
            MSG_LEVEL_CD_TIMER.Post(remaining, _limitSeconds);
            return;
        }

        _limitStart = null;
        var wins = CurrentLTD.timeLimitOutcome == TimeOutWins;
        _instrument.Current()?.JudgeCheck(wins ? LEVEL_ARE_JUDGE_SUCCESS_REASON_TIMEOUT : LEVEL_ARE_JUDGE_FAIL_REASON_TIMEOUT);
    }

    private void FreezeFigures()
    {
        foreach (var sprite in _spriteManager.GetAllSprites())
        {
            sprite.graphic.SetTime(Pause || SystemPause ? 0 : 1);
        }
    }

    private void OnPauseRequest(bool isPause)
    {
        _pauseRequests += isPause ? 1 : -1;
        Scheduler.Scheduler.GetInstance().IsLevelPaused = SystemPause;
        FreezeFigures();
    }

    private void OnLevelStageUpdate(int levelID, int stage)
    {
        // A level with nothing but a boss never plays its area 0.
        var isFirstArea = _limitStart == null || LevelHelper.GetInstance().AreaData?.index == 0;
        if (stage == LEVEL_ARE_STAGE_PREPARE && isFirstArea && CurrentLTD.timeLimit != NoTimeLimit)
        {
            _limitStart = Time.Now;
            _limitSeconds = CurrentLTD.timeLimit + (int)LevelBonuses.ExtraSeconds;
        }
    }

    private void OnLevelJudgeUpdate(int levelID, int judge, int judgement)
    {
        if (IsSettled || judge is not (LEVEL_ARE_JUDGE_SUCCESS or LEVEL_ARE_JUDGE_FAIL))
        {
            return;
        }

        if (judge == LEVEL_ARE_JUDGE_SUCCESS && !_instrument.IsFinality())
        {
            _instrument.Next(_mode);
            return;
        }

        IsSettled = true;
        _limitStart = null;
        _instrument.Current()?.WillPass();
        _onJudged(this, judge, judgement);
    }

    private void OnLaunchChallenge()
    {
        if (IsSettled || !_instrument.HasChallenge || _instrument.Current() is not { AreaData.type: not AreaTypeEnum.Boss })
        {
            return;
        }

        foreach (var id in _spriteManager.GetSpriteIDs(SPRITE_TYPE_CAMP_ENEMY))
        {
            _spriteManager.GetSprite(id)?.Dying();
        }

        _instrument.MoveToChallenge();
    }
}
