namespace Game.Battle;

/// <summary>A helper that stands for a while and casts one skill, once, with the attributes of the unit that called it.</summary>
public sealed class Summoner : SkillProxy
{
    private readonly GraphicManager? _graphic;

    /// <param name="skill">The skill that calls the summon.</param>
    /// <param name="lifeTime">Seconds until it goes.</param>
    /// <param name="skillId">The skill it casts.</param>
    /// <param name="templateName">A unit look or an effect; empty for an unseen summon.</param>
    /// <param name="mount">The node it moves with; without one it stands at <paramref name="position"/>.</param>
    /// <param name="position">Its place in the world.</param>
    /// <param name="dummyConfig">Mount points to use in place of its own.</param>
    public Summoner(
        Skill skill, float lifeTime, int skillId, string templateName, Node? mount, Vector2 position, DummyConfig? dummyConfig = null)
    {
        Begin(skill, lifeTime);
        instanceGo = new Node("Summon", mount) { LocalPosition = mount == null ? position : Vector2.Zero };
        if (UnitLook.Find(templateName) is { } look)
        {
            _graphic = Appear(look, facesForward: mount != null);
        }
        else
        {
            Show(templateName, instanceGo);
        }

        dummyConfig ??= _graphic?.Mounts ?? new DummyConfig(instanceGo);
        skillManager = new SkillManager(skill.skillManager.originSprite, instanceGo, dummyConfig, [skillId], _graphic);
        skillManager.Reset();
        skillManager.UseSkillById(skillId);
    }

    public Node instanceGo { get; }

    public SkillManager skillManager { get; }

    public override bool Update(float delta)
    {
        skillManager.Update(delta);
        _graphic?.Update(delta);
        return base.Update(delta);
    }

    public override void Destroy()
    {
        skillManager.Reset();
        base.Destroy();
        _graphic?.Vanish();
        instanceGo.DestroyNow();
    }

    // A mount point's x axis runs the way its unit looks, so on one "right" is forward.
    private GraphicManager Appear(UnitLook look, bool facesForward)
    {
        var graphic = new GraphicManager(look, instanceGo);
        graphic.SetDir(facesForward ? GraphicManager.DIR.RIGHT : originSkill.skillManager.originSprite.graphic.GetDir());
        EffectManager.GetInstance().AddToWorld(UnitEffects.Puff, instanceGo.Position);
        return graphic;
    }
}
