/*
 * Shows a summoned thing for its lifeTime, as a figure if its prefab name has a unit look and
 * otherwise as a plain effect. Just one of _figure and _effect is set up, hence the null checks.
 * Update lets the figure use its skill and counts down.
 */
namespace Game.Replay;

/// <summary>A summoned figure, which joins in with its own skill, or a lasting effect such as a wall of fire.</summary>
public sealed class PvpSummoner : PvpProxy
{
    private readonly PvpSkillManager? _figure;
    private readonly EffectEntity? _effect;
    private float _secondsLeft;

    public PvpSummoner(SummonerData data, PvpSkillManager caster, Vector2 place)
    {
        _secondsLeft = data.lifeTime;
        if (UnitLook.Find(data.prefabName) is not { } look)
        {
            _effect = EffectManager.GetInstance().AddToTarget(data.prefabName, place, Stage.Root);
            return;
        }

        // Sharing the caster's team gives the figure the same opponent and facing.
        _figure = new PvpSkillManager(new GraphicManager(look, caster.Graphic.go.Parent!), caster.Team);
        _figure.Graphic.go.Position = place;
        _figure.EquipSkills([data.skillId]);
        _figure.PlayEffect(UnitEffects.Puff, place);
    }

    public override bool Update(float delta)
    {
        _figure?.UseSkill();
        _figure?.UpdateLogic(delta);
        _secondsLeft -= delta;
        return _secondsLeft <= 0;
    }

    public override void Destroy()
    {
        EffectManager.GetInstance().RemoveFromTarget(_effect);
        // Clears the figure's own proxies first, as nothing updates them once it is gone.
        _figure?.Reset();
        _figure?.Graphic.Vanish();
        _figure?.Graphic.go.DestroyNow();
    }
}
