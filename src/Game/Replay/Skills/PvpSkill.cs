/*
 * Times one skill and turns its moments into effects, bullets and summoned figures on its caster.
 * Release starts the cycle, Update counts time and calls Act for each action that is due, and
 * ChangeState restarts the clock for the next phase. Act only shows things; it changes no health.
 * The caster's manager calls Update on each frame and owns the proxies that Act adds.
 */
using static Game.Battle.Skill;

namespace Game.Replay;

/// <summary>One skill of a replayed fighter, going round through ready, release and cool-down.</summary>
public sealed class PvpSkill(SkillData data, PvpSkillManager caster)
{
    private const float FarthestLunge = 3;

    private float _time;
    private int _actions;

    public SkillData Data => data;

    public State CurState { get; private set; } = State.USABLE;

    public bool IsUsable => CurState == State.USABLE;

    /// <summary>
    /// Zero while ready, since that phase lasts until Release.
    /// </summary>
    private float TotalTime => CurState switch { State.RELEASE => data.releaseEmpty + data.releaseTime, State.CD => data.cdTime, _ => 0 };

    /// <summary>
    /// The lead-in comes first: with releaseEmpty 0.2 and releaseInterval 0.3, actions fall at 0.2,
    /// 0.5 and 0.8.
    /// </summary>
    private float NextActionTime => data.releaseEmpty + (_actions * data.releaseInterval);

    private PvpSkillManager? Target => caster.Team.Opponent.RoleSkillManager;

    public void Release()
    {
        if (!IsUsable)
        {
            return;
        }

        ChangeState(State.RELEASE);
        if (data.animationName.Length > 0)
        {
            caster.Graphic.PlayAnim(data.animationName, loop: false);
        }

        caster.PlayEffect(data.effectName, data.effectDummyName);
        Battlefield.PlaySound(data.audioName, caster.Graphic.go.Position);
        if (data.lunge > 0 && Target is { } target)
        {
            // Only the team's main fighter is capped; a summoned figure has another manager and
            // lunges the full length.
            var reach = caster == caster.Team.RoleSkillManager ? Math.Min(data.lunge, FarthestLunge) : data.lunge;
            caster.Graphic.LungeAt(target.Graphic.Collider, reach, data.releaseEmpty);
        }

        // The state has already changed, so skills attached in a circle stop at the IsUsable
        // check.
        caster.GetSkill(data.attachId)?.Release();
    }

    public void Update(float delta)
    {
        if (IsUsable)
        {
            return;
        }

        _time += delta;
        // A long frame catches up on several actions. Those at or after the end of the phase are
        // dropped: with a TotalTime of 0.7, the action at 0.8 never happens.
        for (; CurState == State.RELEASE && _actions < data.releaseLimit && NextActionTime < Math.Min(_time, TotalTime); _actions++)
        {
            Act();
        }

        if (_time > TotalTime)
        {
            // Time beyond the end is not carried over, so even a cdTime of 0 stays in CD until the
            // next Update.
            ChangeState(CurState == State.RELEASE ? State.CD : State.USABLE);
        }
    }

    public void Reset() => ChangeState(State.USABLE);

    private void ChangeState(State next)
    {
        (CurState, _time, _actions) = (next, 0, 0);
        if (caster.Team.ShowsOnSkillBar)
        {
            // TotalTime is read after the change, so the message carries the new phase's length.
            MSG_SKILL_STATUS_CHANGED.Post(data.id, (int)next, TotalTime);
        }
    }

    private void Act()
    {
        caster.PlayEffect(data.strikeEffectName, data.effectDummyName);
        if (data.shakeScreen)
        {
            CameraControl.GetInstance().Shake(data.shakeDuration, data.shakeStren);
        }

        // Without an opposing fighter, the aim falls back to the opponent's place.
        var aim = Target?.Mounts.GetDummpPos(DummyConfig.Center) ?? caster.Team.Opponent.Place;
        switch (data.subData)
        {
            case ImpactData:
                PvpBullet.ShowImpact(data, caster, aim);
                break;
            case BulletData bullet:
                // UpdateLogic steps skills before proxies, so the bullet already moves in this
                // frame.
                caster.AddProxy(new PvpBullet(data, bullet, caster, aim));
                break;
            case SummonerData summon:
                var place = summon.dummyAttach ? caster.Mounts.GetDummpPos(summon.GetDummyName()) : caster.Team.Opponent.Place;
                caster.AddProxy(new PvpSummoner(summon, caster, place));
                break;
            case RecoverData:
                caster.PlayEffect(data.impactEffectName, DummyConfig.Center);
                break;
        }
    }
}
