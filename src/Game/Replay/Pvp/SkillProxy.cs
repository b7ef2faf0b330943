namespace Game.Replay.Pvp;

/// <summary>Something that a skill has put into the ring for a while: a figure, an effect, or nothing to see.</summary>
public abstract class SkillProxy
{
    private readonly EffectEntity? _effect;

    /// <param name="originSkill">The skill that made it.</param>
    /// <param name="templateName">The look of a unit, or an effect.</param>
    /// <param name="worldPosition">Where it appears, unless it has a mount point.</param>
    /// <param name="mount">The mount point that it moves along with.</param>
    protected SkillProxy(Skill originSkill, string templateName, Vector2 worldPosition, Node? mount = null)
    {
        OriginSkill = originSkill;
        Go = new Node(templateName, mount);
        if (mount == null)
        {
            Go.Position = worldPosition;
        }

        if (UnitLook.Find(templateName) is { } look)
        {
            Graphic = new GraphicManager(look, Go);
            Graphic.SetDir(GraphicManager.DIR.RIGHT);
        }
        else
        {
            _effect = EffectManager.GetInstance().AddToTarget(templateName, Vector2.Zero, Go);
        }
    }

    public Node Go { get; }

    protected Skill OriginSkill { get; }

    protected GraphicManager? Graphic { get; }

    protected float CurTime { get; private set; }

    protected float TotalTime { get; init; }

    /// <summary>True when its life is over.</summary>
    public abstract bool Update(float delta);

    public virtual void Destroy()
    {
        Graphic?.Vanish();
        EffectManager.GetInstance().RemoveFromTarget(_effect);
        Go.DestroyNow();
    }

    protected bool CheckLifeTime(float delta)
    {
        CurTime += delta;
        return TotalTime <= CurTime;
    }
}
