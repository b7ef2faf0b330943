/*
 * Runs a single area through the stages that reach MessageCenter: Prepare sets up a run,
 * BeginFight starts the breeder and the buildings, EndFight closes the battle. In between, sprite
 * messages and the time limit lead to JudgeCheck, which accepts one judgement per run and posts
 * MSG_LEVEL_JUDGE. _run holds the listeners and timers, and EndRun drops them and resets the
 * breeder. Prepare must come first in a run, because it clears the judgement, the enemies and the
 * waiting bosses of the last one.
 */
using Scheduler;
using SpawnRuntime;
using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>Plays one area: brings the team in, starts the waves, watches the fight and judges it.</summary>
public sealed class LevelNormalEntity : LevelEntity
{
    private const float RespawnSeconds = 1;

    private readonly LevelTableData _level;
    private readonly SpriteManager _sprites;
    private readonly AreaEntrance _entrance;
    private readonly Breeder _breeder;
    /// <summary>
    /// Ids of enemies still alive, filled by OnSpriteCreated and emptied by OnSpriteDying; the area
    /// is won when the last one goes and the breeder has finished.
    /// </summary>
    private readonly HashSet<int> _enemies = [];
    private readonly Queue<(Vector2 Begin, Vector2 End, int TableID)> _nextBosses = [];

    // The listeners and timers of one run; they end with its judgement, or when the area is left without one.
    private readonly Scope _run = new();
    /// <summary>
    /// In seconds of real time. The preparation wait and the pass time sent in EndFight both count
    /// from here, so the pass time includes the preparation.
    /// </summary>
    private double _prepareStart;
    private bool _isJudged;
    private bool _isRespawning;

    public LevelNormalEntity(Area area, LevelTableData level, int episodeMode, SpriteManager sprites)
        : base(area)
    {
        _level = level;
        _sprites = sprites;
        _entrance = new AreaEntrance(area, level.levelType, episodeMode, sprites);
        _breeder = new Breeder(area, OnSpawning);
    }

    /// <summary>
    /// Read anew on each use, since LevelSystem may swap the team object; one must be set before a
    /// role can die here.
    /// </summary>
    private static BaseSlimeProtagonist Team => GameServer.GetInstance().SlimeProtagonist!;

    public override void Update()
    {
        base.Update();

        // Everybody stands still while the next role steps in.
        if (!_isRespawning)
        {
            _sprites.Update();
        }
    }

    public override void WillPass()
    {
        base.WillPass();
        EndRun();
    }

    public override void Release()
    {
        EndRun();
        _entrance.Release();
    }

    public override void JudgeCheck(int judgement)
    {
        // Several causes can fall close together, such as the timeout and the last kill; only the
        // first counts until Prepare clears the flag.
        if (_isJudged)
        {
            return;
        }

        _isJudged = true;
        var announcement = judgement switch
        {
            LEVEL_ARE_JUDGE_SUCCESS_REASON_WIPEDOUT => MSG_LEVEL_ENEMIES_WIPEDOUT,
            LEVEL_ARE_JUDGE_FAIL_REASON_ROLE_KILLED => MSG_LEVEL_ROLE_DEAD,
            LEVEL_ARE_JUDGE_FAIL_REASON_TIMEOUT => MSG_LEVEL_CHALLENGE_TIMEOUT,
            _ => null,
        };
        announcement?.Post();
        // Ends the listeners and timers before the judgement goes out, so that this run no longer
        // hears what the receivers set off.
        WillPass();
        MSG_LEVEL_JUDGE.Post(_level.levelID, LevelJudge.Of(judgement), judgement);
    }

    protected override bool PrepareStatusFinishCondition() => (Time.RealTime - _prepareStart) * 1000 >= LEVEL_ARE_PREPARE_TIME;

    protected override void MessageCenter(int levelStage, int stageCondition)
    {
        switch (levelStage, stageCondition)
        {
            case (LEVEL_ARE_STAGE_PREPARE, LEVEL_ARE_STAGE_CONDITION_ENTRY):
                Prepare();
                break;
            case (LEVEL_ARE_STAGE_COMMENCES, LEVEL_ARE_STAGE_CONDITION_ENTRY):
                BeginFight();
                break;
            // A teleport area is won by its first update in this stage, without waiting for a
            // kill.
            case (LEVEL_ARE_STAGE_COMMENCES, LEVEL_ARE_STAGE_CONDITION_UPDATE) when AreaData.type == AreaTypeEnum.Teleport:
                JudgeCheck(LEVEL_ARE_JUDGE_SUCCESS_REASON_TELEPORT);
                break;
            case (LEVEL_ARE_STAGE_COMMENCES, LEVEL_ARE_STAGE_CONDITION_EXIT):
                EndFight();
                break;
            case (LEVEL_ARE_STAGE_FINISH, LEVEL_ARE_STAGE_CONDITION_EXIT):
                TellAll(static sprite => sprite.OnLevelExit());
                break;
        }
    }

    private void Prepare()
    {
        _prepareStart = Time.RealTime;
        _isJudged = false;
        _enemies.Clear();
        _nextBosses.Clear();
        _entrance.ReadyTeam();
        // Listening must start before the custom spawns are made below, or their creation would be
        // missed and they would not count as enemies.
        MSG_SPRITE_CREATED.Listen(_run, OnSpriteCreated);
        MSG_SPRITE_ENTER_DYING.Listen(_run, OnSpriteDying);
        if (AreaData.isTimeLimit)
        {
            // The limit runs from the start of the preparation, in milliseconds: a limitTime of 30
            // with 5 extra seconds gives 35000.
            _run.After((long)((AreaData.limitTime + LevelBonuses.ExtraSeconds) * 1000), OnLimitTimeout, TimeType.UpdateTimeConsiderPause);
        }

        // A failing listener must not keep the team from walking in.
        Guard.Run(AnnouncePrepare, "策划配置有重大错误 error");
        foreach (var point in AreaData.GetConfig<CustomSpawn>())
        {
            Post(point);
        }

        _entrance.WalkIn();
    }

    private void AnnouncePrepare()
    {
        MSG_LEVEL_STAGE_PREPARE.Post(_level.levelID);
        MSG_LEVEL_STAGE_UPDATE.Post(_level.levelID, LEVEL_ARE_STAGE_PREPARE);
    }

    private void BeginFight()
    {
        _breeder.Launch();
        foreach (var tableID in AreaData.GetAllBuildingIds())
        {
            Generate(tableID);
        }

        // A listener that throws must not keep the sprites from hearing that the battle has begun.
        Guard.Run(() => MSG_LEVEL_STAGE_UPDATE.Post(_level.levelID, LEVEL_ARE_STAGE_COMMENCES), "关卡表或关卡编辑器数据 error");
        TellAll(static sprite => sprite.OnBattleBegin());
    }

    private void EndFight()
    {
        BIEventHelper.SendLevelPassTime(_level.levelID, AreaData.id, AreaData.type, (long)((Time.RealTime - _prepareStart) * 1000));
        foreach (var id in _sprites.GetSpriteIDs(SPRITE_TYPE_BIOLOGY_CIVILIAN))
        {
            _sprites.GetSprite(id)?.Dying();
        }

        TellAll(static sprite => sprite.OnBattleEnd());
    }

    private void EndRun()
    {
        _run.Dispose();
        _breeder.Reset();
        // The timer that would clear this flag has just been dropped; left set, it would keep the
        // sprites frozen in the next run.
        _isRespawning = false;
    }

    private void TellAll(Action<BaseSprite> news)
    {
        foreach (var sprite in _sprites.GetAllSprites())
        {
            news(sprite);
        }
    }

    private BaseSprite? Generate(int tableID)
    {
        var sprite = _sprites.GenerateSprite(tableID);
        if (sprite != null)
        {
            LevelDifficulty.Apply(sprite, _level.levelID, AreaData.index);
        }

        return sprite;
    }

    private void Post(CustomSpawn point)
    {
        var place = point.Node.WorldPosition;
        var unit = Generate(point.id);
        unit?.OnCreated(place, place);
        if (_entrance.IsSudden)
        {
            EffectManager.GetInstance().AddToWorld(UnitEffects.Puff, place);
        }

        // Otherwise it would come to meet the team, which marches on to its mark and over it.
        if (unit is MonsterSprite { SpriteType: not SPRITE_TYPE_BIOLOGY_CIVILIAN } guard)
        {
            guard.KeepPost();
        }
    }

    // Two bosses would stand in one spot, so the next one comes when the one before goes down.
    private void OnSpawning(Vector2 begin, Vector2 end, int tableID)
    {
        if (Rows<SpriteRow>.Find(tableID) is { IsBoss: true }
            && _sprites.GetMonsters().Any(unit => unit is { IsBoss: true, IsDying: false }))
        {
            _nextBosses.Enqueue((begin, end, tableID));
            return;
        }

        Generate(tableID)?.OnCreated(begin, end);
    }

    private void OnLimitTimeout() => JudgeCheck(LEVEL_ARE_JUDGE_FAIL_REASON_TIMEOUT);

    private void OnSpriteCreated(int spriteID, int spriteType)
    {
        if (SET_CAMP_ENEMY_GROUP.Contains(spriteType))
        {
            _enemies.Add(spriteID);
        }
    }

    private void OnSpriteDying(int spriteID)
    {
        // The successor is made before the enemies are counted below, so that its creation message
        // can add it to _enemies and the area is not won too early. If another boss still stands,
        // OnSpawning queues it again.
        if (_sprites.GetSprite(spriteID) is MonsterSprite { IsBoss: true } && _nextBosses.TryDequeue(out var next))
        {
            OnSpawning(next.Begin, next.End, next.TableID);
        }

        // Remove is false for a sprite that was no enemy or was already taken out. With only
        // sprite 7 left and the breeder finished, its death wins; with 7 and 9 left, play goes on.
        if (_enemies.Remove(spriteID) && _enemies.Count == 0 && _breeder.HasFinished())
        {
            JudgeCheck(LEVEL_ARE_JUDGE_SUCCESS_REASON_WIPEDOUT);
            return;
        }

        // Only the death of the role in play can cost a life.
        if (_sprites.GetSprite(spriteID) is not RoleSprite role || role != Team.CurRoleSprite)
        {
            return;
        }

        var result = Team.DeductLife(role.TableId);
        if (result == LEVEL_PROTAGONIST_DEDUCT_RESULT_NOTHING)
        {
            return;
        }

        MSG_LEVEL_ROLE_DEDUCTLIFE.Post(spriteID);
        if (result == LEVEL_PROTAGONIST_DEDUCT_RESULT_DIE)
        {
            JudgeCheck(LEVEL_ARE_JUDGE_FAIL_REASON_ROLE_KILLED);
            return;
        }

        Respawn(role.SpriteTransform.Position);
    }

    private void Respawn(Vector2 place)
    {
        // Update skips the sprites until StepIn runs 1000 ms later, unless EndRun drops the timer
        // first.
        _isRespawning = true;
        _run.After((long)(RespawnSeconds * 1000), StepIn, TimeType.UpdateTimeConsiderPause);
        MSG_ROLE_TEAM_SWITCH_ACTIVE_ROLE.Post(Team.GetIndex(), place, RespawnSeconds);

        void StepIn()
        {
            _isRespawning = false;
            _entrance.TakeOver(place);
        }
    }
}
