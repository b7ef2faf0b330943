/*
 * Turns a finished report into a timed replay. Init builds the stadium and both teams and starts a
 * timer, and each Step takes one entry, lets the teams act it out and posts the losses to the
 * running view. When the entries run out, Step posts the end message, which StoryScene passes on.
 * SkipStory adds up what is left and leaves the end message to the next tick. Release must follow
 * a replay, and Init calls it first itself.
 */
using Game.Replay.Pvp;

namespace Game.Replay;

/// <summary>Plays a fight report back step by step. Every number comes from the report; the fighters only act it out.</summary>
public sealed class StorySystem : SingletonObject<StorySystem>
{
    private const float FightSeconds = 100;
    private const long FirstStepMilliseconds = 2000;
    private const int PeriodConfig = 73;
    private const int DefaultPeriod = 300;

    private readonly Scope _timers = new();
    /// <summary>
    /// An empty report, so that the field is not null before the first Init.
    /// </summary>
    private StoryReport _report = new() { Success = false, P1 = new(), P2 = new(), Report = [] };
    private StoryStadium? _stadium;
    private int _period;

    /// <summary>The attacker on the left, then the defender; empty between replays.</summary>
    public BattleTeam[] Teams { get; private set; } = [];

    public int StoryIndex { get; private set; }

    public bool AlreadyEnd { get; private set; }

    /// <summary>
    /// Falls to the right team whenever P1 is not the current user. It can be read only between
    /// Init and Release, since Teams is empty otherwise.
    /// </summary>
    private BattleTeam OwnTeam => Teams[_report.P1.Uid == User.UserID ? 0 : 1];

    public void Init(StoryReport report)
    {
        Release();
        (_report, StoryIndex, AlreadyEnd) = (report, 0, false);
        _period = BaseConfig.Int(PeriodConfig, fallback: DefaultPeriod);
        CameraControl.GetInstance().Reset();
        GameCamera.GetInstance().AdaptToMode(GameCamera.Type.Slime);
        _stadium = new StoryStadium();
        Teams = [new BattleTeam(report.P1, isPlayer: true, _stadium), new BattleTeam(report.P2, isPlayer: false, _stadium)];
        (Teams[0].Opponent, Teams[1].Opponent) = (Teams[1], Teams[0]);
        OwnTeam.ShowsOnSkillBar = true;
        PvpPropertyUtils.RefreshRevisionValue(Teams[0].PropertyUtils, Teams[1].PropertyUtils);
        Teams[0].Enter();
        Teams[1].Enter();
        _timers.After(FirstStepMilliseconds, () =>
        {
            // The timer is set before the direct Step, so that a Release set off by that Step
            // would remove it too. The direct call plays the first entry without waiting for a
            // tick.
            _timers.Every(_period, Step);
            Step();
        });
    }

    /// <summary>The slots of the skill bar: the player's, whichever side they were on. What no slot can hold leaves it locked.</summary>
    public List<SkillSlot> SkillSlots() =>
        [.. OwnTeam.Info.SkillIds.Take(SkillmentProxyLogic.SlotCount)
            .Select(id => Battle.SkillConfig.GetSkillData(id) is { skillType: SkillType.SKILL, systemEnum: SystemEnum.ITEM }
                ? new SkillSlot { isLock = false, skillId = id }
                : new SkillSlot { isLock = true })];

    public void UpdateFun()
    {
        foreach (var team in Teams)
        {
            team.Update(Time.Delta);
        }
    }

    /// <summary>
    /// Moves StoryIndex to the end of the report, so the next tick takes the finishing branch of
    /// Step. The skipped losses go out as one sum per side, with 0 seconds left, so the bars and
    /// cards land where the full replay would have left them.
    /// </summary>
    public void SkipStory()
    {
        var rest = _report.Report[StoryIndex..];
        StoryIndex = _report.Report.Count;
        Teams[0].SkipRoles(rest.Count(step => step.ChangeMonster1));
        Teams[1].SkipRoles(rest.Count(step => step.ChangeMonster2));
        EndFight();
        MSG_STORY_FIGHT_REPORT.Post(
            0, rest.Sum(step => step.BloodChange1), rest.Sum(step => step.BloodChange2), Teams[0].ActiveIndex, Teams[1].ActiveIndex);
    }

    /// <summary>
    /// Also works when nothing is playing, as Teams is then empty and the stadium null. The timers
    /// go first, so no Step can meet released teams.
    /// </summary>
    public void Release()
    {
        _timers.Dispose();
        foreach (var team in Teams)
        {
            team.Release();
        }

        Teams = [];
        _stadium?.Root.DestroyNow();
        _stadium = null;
        EffectManager.GetInstance().Release();
    }

    private void Step()
    {
        // The timer keeps ticking until Release; this guard keeps the end message to one per Init.
        if (AlreadyEnd)
        {
            return;
        }

        if (StoryIndex >= _report.Report.Count)
        {
            AlreadyEnd = true;
            EndFight();
            MSG_STORY_END_OR_SKIP.Post();
            return;
        }

        var step = _report.Report[StoryIndex++];
        Teams[0].UseSkills();
        Teams[1].UseSkills();
        // The suffix changes sides here: HurtType1 and Blood1 describe the blow that the right
        // team takes, while BloodChange1 and ChangeMonster1 belong to the left team.
        Teams[1].TakeBlow(step.HurtType1, (OperationData)step.Blood1);
        Teams[0].TakeBlow(step.HurtType2, (OperationData)step.Blood2);
        if (step.ChangeMonster1)
        {
            Teams[0].ChangeRole();
        }

        if (step.ChangeMonster2)
        {
            Teams[1].ChangeRole();
        }

        if (step.ChangeMonster1 || step.ChangeMonster2)
        {
            _stadium!.Roar();
        }

        // StoryIndex already counts this step. With a period of 300 ms the first step leaves 100 -
        // 0.3 = 99.7 seconds, and from step 334 on the clock stays at 0.
        var secondsLeft = Math.Max(0, FightSeconds - (StoryIndex * _period / (float)TimeHelper.MillisecondsPerSecond));
        MSG_STORY_FIGHT_REPORT.Post(secondsLeft, step.BloodChange1, step.BloodChange2, Teams[0].ActiveIndex, Teams[1].ActiveIndex);
    }

    /// <summary>
    /// Success is the left team's result. After a skip this runs twice, in SkipStory and again on
    /// the closing tick.
    /// </summary>
    private void EndFight()
    {
        Teams[0].End(hasWon: _report.Success);
        Teams[1].End(hasWon: !_report.Success);
    }
}
