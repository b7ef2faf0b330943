using System.Globalization;

namespace Game.Battle;

/// <summary>One skill on one caster, going round and round through USABLE, RELEASE and CD.</summary>
public sealed partial class Skill
{
    private readonly SkillState _usable;
    private readonly SkillState _release;
    private readonly SkillState _coolDown;
    private SkillState _current;
    private bool _isStarting;

    public Skill(SkillManager skillManager, SkillData skillData)
    {
        this.skillManager = skillManager;
        this.skillData = skillData;
        _current = _usable = new SkillState(this, State.USABLE);
        _release = new SkillState(this, State.RELEASE);
        _coolDown = new SkillState(this, State.CD);
    }

    public enum State
    {
        USABLE = 1,
        RELEASE = 2,
        CD = 3,
    }

    public SkillManager skillManager { get; }

    public SkillData skillData { get; }

    public DummyConfig dummyConfig => skillManager.dummyConfig;

    public bool IsEquiped { get; set; }

    public State CurState { get; private set; } = State.USABLE;

    public bool IsUsable => IsEquiped && CurState == State.USABLE;

    public float CurTime => _current.CurTime;

    public float TotalTime => _current.TotalTime;

    public void Update(float delta) => _current.Update(delta);

    public int GetRelevantLevel() => SkillLevels.GetInstance().OfSkill(skillData);

    /// <summary>A variable at the skill's present level, with what auras add to it.</summary>
    public float GetValue(VariableType variable) => skillData.GetValue(variable, GetRelevantLevel()) + AuraBonus(variable);

    /// <summary>Whether the skill may be released now.</summary>
    public bool Check() =>
        IsUsable && skillData.skillAction != SkillAction.AURA && (!skillData.releaseCheck || SelectScope(found: null));

    /// <summary>Asks a passive skill's trigger, then rolls its chance: an event has one roll, not one in every frame.</summary>
    public bool CheckTrigger() =>
        SkillTriggerAnalyze.GetInstance().Check(skillData.triggerType, skillData.triggerData)
        && skillData.GetValue(VariableType.TRIGGER_PR, GetRelevantLevel()) >= Rng.Value;

    public void Release()
    {
        // Skills that are attached to each other in a ring would otherwise start each other for ever.
        if (_isStarting)
        {
            return;
        }

        if (skillManager.IsPlayer && skillData.systemEnum == SystemEnum.ITEM)
        {
            SkillTriggerAnalyze.GetInstance().AddUseAnyItemSkill();
            SkillTriggerAnalyze.GetInstance().AddUsedTargetItemSkill(skillData.id);
        }

        if (skillData.attachId > 0)
        {
            _isStarting = true;
            skillManager.UseSkillById(skillData.attachId);
            _isStarting = false;
        }

        skillData.subData.Prepare();
        ChangeState(State.RELEASE);
    }

    /// <param name="toState">The state to enter; entering the present one restarts its clock.</param>
    /// <param name="parameter">Above 0, the length of the cool-down in place of the table's.</param>
    public void ChangeState(State toState, float parameter = -1)
    {
        var rebuild = parameter > 0 || toState != CurState;
        _current.CurTime = 0;
        CurState = toState;
        _current = toState switch { State.RELEASE => _release, State.CD => _coolDown, _ => _usable };
        _current.CurTime = 0;
        if (rebuild)
        {
            BuildEvents(parameter);
        }

        if (skillManager.IsPlayer && skillData.systemEnum is SystemEnum.PET or SystemEnum.ITEM)
        {
            MSG_SKILL_STATUS_CHANGED.Post(skillData.id, (int)toState, TotalTime);
        }

        if (toState == State.RELEASE)
        {
            ShowRelease();
        }
    }

    public void Reset() => ChangeState(State.USABLE);

    /// <summary>Ends the cool-down of a slot skill early.</summary>
    public void ResetToCD()
    {
        if (skillData.systemEnum == SystemEnum.ITEM && CurState == State.CD)
        {
            Reset();
        }
    }

    public void ResetToNoChangeState() => _current.CurTime = 0;

    public override string ToString() => string.Create(
        CultureInfo.InvariantCulture,
        $"({skillData.id}) - {CurState} - {(TotalTime > 0 ? CurTime / TotalTime : 0):0.0%} - {GetRelevantLevel()}");

    internal void EndState() => ChangeState(CurState == State.RELEASE ? State.CD : State.USABLE);

    private float AuraBonus(VariableType variable) => SkillAuraManager.GetInstance().GetAuraValue(skillData.id, variable);

    // The row's share and the auras' share are each cut to a whole number.
    private int GetCount(VariableType variable) => (int)skillData.GetValue(variable, GetRelevantLevel()) + (int)AuraBonus(variable);

    private void BuildEvents(float parameter)
    {
        switch (CurState)
        {
            case State.RELEASE:
                BuildRelease();
                break;
            case State.CD:
                var factor = skillData.cdType ? skillManager.GetProperty(GameConstants.COMBAT_ATTRIBUTE_SKILL_COOLDOWN).ToFloat() : 1;
                _coolDown.BuildEvent(parameter > 0 ? parameter : skillData.GetCDTime(GetRelevantLevel()) * factor);
                break;
            default:
                _usable.BuildEvent(SkillData.UsableTime);
                break;
        }
    }

    private void BuildRelease()
    {
        _release.BuildEvent(GetValue(VariableType.RELEASE_TIME) + skillData.releaseEmpty);
        var interval = GetValue(VariableType.RELEASE_INTERVAL);
        var time = skillData.releaseEmpty + (skillData.releaseZero ? 0 : interval);
        for (var hits = GetCount(VariableType.RELEASE_LIMIT); hits > 0; hits--, time += interval)
        {
            _release.AddHit(time);
        }
    }

    private void ShowRelease()
    {
        skillManager.PlayAnimation(skillData.animationName);
        skillManager.PlayEffect(skillData.effectName, skillData.effectDummyName);
        Battlefield.PlaySound(skillData.audioName, skillManager.Owner.Position);
        if (skillData.laps)
        {
            skillManager.graphic?.Lap(Battlefield.View, TotalTime);
        }
        else if (skillData.lunge > 0 && skillManager.graphic is { } graphic && ChooseTargets() is [var first, ..])
        {
            graphic.LungeAt(first, skillData.lunge, skillData.releaseEmpty, stay: _release.HitSpan);
        }
    }
}
