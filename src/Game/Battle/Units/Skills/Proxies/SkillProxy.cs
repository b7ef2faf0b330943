namespace Game.Battle;

/// <summary>Something a skill leaves behind that lives on by itself: a summon, a bullet, a buff or a guard.</summary>
public abstract class SkillProxy
{
    public Skill originSkill { get; private set; } = null!;

    public float CurTime { get; protected set; }

    public float TotalTime { get; protected set; }

    protected bool lifeEnd { get; set; }

    /// <summary>The proxy's picture; there is none in sleep mode or without a template.</summary>
    protected EffectEntity? Effect { get; private set; }

    /// <summary>Advances the proxy and tells whether it is finished.</summary>
    public virtual bool Update(float delta)
    {
        CurTime += delta;
        lifeEnd |= TotalTime <= CurTime;
        return lifeEnd;
    }

    public virtual void Destroy()
    {
        EffectManager.GetInstance().RemoveFromTarget(Effect);
        Effect = null;
    }

    /// <summary>Starts a life; a pooled proxy has many.</summary>
    protected void Begin(Skill skill, float lifeTime)
    {
        originSkill = skill;
        TotalTime = lifeTime;
        CurTime = 0;
        lifeEnd = false;
    }

    protected void Show(string templateName, Node? parent, Vector2 localPosition = default) =>
        Effect = EffectManager.GetInstance().AddToTarget(templateName, localPosition, parent);

    protected void ShowOnCaster(string templateName) => Show(templateName, originSkill.dummyConfig.GetDummy(DummyConfig.Root));
}
