/*
 * Runs one skill as a small state machine whose three SkillState objects keep the time.
 * PvpSkillManager calls Release and Update; the running state calls back through OnEvent, either
 * to act or to move on. ChangeState is the one place that switches, and it also announces the
 * change and starts the show of a release. Act then brings the impact, a bullet or a summon, the
 * last two handed to the manager's proxies.
 */
namespace Game.Replay.Pvp;

/// <summary>An equipped skill, which goes round through ready, release and cool-down.</summary>
public sealed class Skill
{
    private readonly SkillState[] _states;

    public Skill(SkillData data, PvpSkillManager manager)
    {
        (skillData, skillManager) = (data, manager);
        // Has to follow the order of the State values, since Current finds its entry at CurState -
        // 1.
        _states = [new SkillState(this, State.USABLE), new SkillState(this, State.RELEASE), new SkillState(this, State.CD)];
    }

    public SkillData skillData { get; }

    public PvpSkillManager skillManager { get; }

    public State CurState { get; private set; } = State.USABLE;

    public bool IsUsable => CurState == State.USABLE;

    public float TotalTime => Current.TotalTime;

    private SkillState Current => _states[(int)CurState - 1];

    /// <summary>
    /// Does nothing during a release or cool-down, so a repeated call cannot restart the skill.
    /// </summary>
    public void Release()
    {
        if (IsUsable)
        {
            ChangeState(State.RELEASE);
        }
    }

    public void Reset()
    {
        ChangeState(State.USABLE);
        // ChangeState clears the time of the states it leaves and enters; this covers the third as
        // well.
        foreach (var state in _states)
        {
            state.CurTime = 0;
        }
    }

    public void Update(float delta) => Current.Update(delta);

    public void ShowImpact(Vector2 place)
    {
        Battlefield.PlaySound(skillData.impactAudioName, place);
        EffectManager.GetInstance().AddToWorld(skillData.impactEffectName, place);
    }

    internal void OnEvent(SkillState.Event @event)
    {
        if (@event == SkillState.Event.SKILL_EVENT)
        {
            Act();
            return;
        }

        // Any other event means that the state has run out: a release goes on to cool-down, and a
        // cool-down back to ready.
        ChangeState(CurState == State.RELEASE ? State.CD : State.USABLE);
    }

    private void ChangeState(State next)
    {
        // Taken before CurState is overwritten; a change to the same state restarts its time but
        // does not build it again.
        var isNew = next != CurState;
        // Current depends on CurState, so this line clears the state being left and the same line
        // below clears the one entered.
        Current.CurTime = 0;
        CurState = next;
        Current.CurTime = 0;
        if (isNew)
        {
            Current.Build(skillData);
        }

        // Comes after the switch and the build because the announcement carries the new state and
        // its total time.
        skillManager.Announce(this);
        if (next == State.RELEASE)
        {
            skillManager.PlayAnimation(skillData.animationName, loop: false);
            skillManager.PlayEffect(skillData.effectName, skillData.effectDummyName);
            Battlefield.PlaySound(skillData.audioName, skillManager.dummyConfig.GetDummpPos(DummyConfig.Root));
            skillManager.Released.Raise(skillData);
        }
    }

    private void Act()
    {
        if (skillData.shakeScreen)
        {
            CameraControl.GetInstance().Shake(skillData.shakeDuration, skillData.shakeStren);
        }

        skillManager.Acted.Raise(skillData);
        // An impact shows at the target at once, while a bullet calls ShowImpact itself when it
        // arrives.
        if (skillData.skillAction == SkillAction.IMPACT)
        {
            ShowImpact(skillManager.targetPosition);
        }
        else if (skillData.subData is BulletData bullet)
        {
            skillManager.proxyManager.AddProxy(new CommonBullet(this, bullet));
        }
        else if (skillData.subData is SummonerData summon)
        {
            Summon(summon);
        }
    }

    private void Summon(SummonerData data)
    {
        if (!data.dummyAttach)
        {
            skillManager.proxyManager.AddProxy(new Summoner(this, data, skillManager.targetPosition));
            return;
        }

        var mounts = skillManager.dummyConfig;
        // A name containing the summoner mark asks for whichever summon mount is free; another
        // name is used as it stands. An empty name summons nothing.
        var isOnMount = data.dummyName.Contains(DummyConfig.Summoner);
        var name = isOnMount ? mounts.GetUsableSummonDummyName() : data.dummyName;
        if (name.Length > 0)
        {
            var place = mounts.GetDummpPos(name, skillManager.mirror);
            // The mount node is passed along for summon mounts; at other places the summoner gets
            // just the position.
            skillManager.proxyManager.AddProxy(new Summoner(this, data, place, isOnMount ? mounts.GetDummy(name) : null));
        }
    }
}
