using Game.Replay.Pvp;

namespace Game.Replay;

/// <summary>A hero or partner in the ring: their look, their skills, and how they take a blow, a victory or a defeat.</summary>
public sealed class StoryUnit
{
    private const float LightFlinch = 0.15f;
    private const float HeavyFlinch = 0.7f;
    private const float LongestFall = 0.7f;

    private readonly float _reach;
    private readonly Func<BoxCollider?> _rival;
    private float? _secondsToVanish;

    /// <param name="graphic">The look.</param>
    /// <param name="isPlayer">Stands on the left.</param>
    /// <param name="reach">How far the picture may dart at most.</param>
    /// <param name="rival">At whom it darts, if somebody stands there.</param>
    public StoryUnit(GraphicManager graphic, bool isPlayer, float reach, Func<BoxCollider?> rival)
    {
        (Graphic, _reach, _rival) = (graphic, reach, rival);
        graphic.SetDir(isPlayer ? GraphicManager.DIR.RIGHT : GraphicManager.DIR.LEFT);
        Skills = new PvpSkillManager(graphic.go, graphic) { mirror = !isPlayer, targetPosition = StoryStadium.RolePlace(!isPlayer) };
        Skills.Released.Add(Dart);
        Skills.Acted.Add(Strike);
        Skills.PlayAnimation(SpriteAniConfigs.SpineAniIdle, loop: true);
    }

    public GraphicManager Graphic { get; }

    public PvpSkillManager Skills { get; }

    /// <summary>A fallen one does nothing more.</summary>
    public void UseSkill()
    {
        if (_secondsToVanish == null)
        {
            Skills.UseSkill();
        }
    }

    /// <summary>False once a fallen one has left the picture.</summary>
    public bool Update(float delta)
    {
        Graphic.Update(delta);
        Skills.UpdateLogic(delta);
        _secondsToVanish -= delta;
        if (_secondsToVanish is not <= 0)
        {
            return true;
        }

        Graphic.Vanish();
        Graphic.go.DestroyNow();
        return false;
    }

    public void Flinch(bool isHeavy)
    {
        Graphic.Motion?.Flinch(isHeavy ? HeavyFlinch : LightFlinch);
        Skills.PlayEffect(isHeavy ? UnitEffects.CriticalHit : UnitEffects.Hit, DummyConfig.Center);
        if (isHeavy)
        {
            Graphic.Flicking();
            Battlefield.PlaySound("critical", Graphic.go.Position);
        }
    }

    public void Rest()
    {
        Skills.Reset();
        Skills.PlayAnimation(SpriteAniConfigs.SpineAniIdle, loop: true);
    }

    public void Fall()
    {
        if (_secondsToVanish != null)
        {
            return;
        }

        Skills.Reset();
        Graphic.PlayDefeat(SpriteAniConfigs.SpineAniDie);
        _secondsToVanish = Math.Min(LongestFall, Graphic.GetDefeatDuration(SpriteAniConfigs.SpineAniDie));
    }

    // The darts and the effects of a strike are those that the skill has in the street.
    private void Dart(Pvp.SkillData skill)
    {
        if (Battle.SkillConfig.GetSkillData(skill.id) is { lunge: > 0 and var lunge } && _rival() is { } rival)
        {
            Graphic.LungeAt(rival, Math.Min(lunge, _reach), skill.releaseEmpty);
        }
    }

    private void Strike(Pvp.SkillData skill)
    {
        if (Battle.SkillConfig.GetSkillData(skill.id) is { } street)
        {
            Skills.PlayEffect(street.strikeEffectName, street.effectDummyName);
        }
    }
}
