namespace Game.Battle;

/// <summary>A proxy that flies along a curve and strikes what it touches. Bullets are pooled, as a fight fires them all the time.</summary>
public abstract class Bullet : SkillProxy
{
    private Vector2 _start;
    private Vector2 _control;
    private Vector2 _end;

    public Vector2 Position
    {
        get;
        protected set
        {
            field = value;
            Effect?.SetLocalPosition(value);
        }
    }

    protected BulletData Data => (BulletData)originSkill.skillData.subData;

    /// <summary>What the last query found.</summary>
    protected List<BoxCollider> Found { get; } = new(capacity: 8);

    /// <param name="skill">A BULLET skill.</param>
    /// <param name="receiver">The node of the collider to aim at, if any.</param>
    public static Bullet Fire(Skill skill, Node? receiver)
    {
        var data = (BulletData)skill.skillData.subData;
        var bullet = BulletPool.GetInstance().Take(data.IsSmart);
        bullet.Begin(skill, data.lifeTime);
        bullet.Position = skill.ScopePoint + Scatter(data);
        bullet.Launch(receiver);
        bullet.Show(data.prefabName, Stage.Root, bullet.Position);
        bullet.Turn(0);
        return bullet;
    }

    public override void Destroy()
    {
        base.Destroy();
        Found.Clear();
        BulletPool.GetInstance().Put(this);
    }

    protected abstract void Launch(Node? receiver);

    /// <summary>Sets off from the present place; the bullet then lives exactly as long as the flight takes.</summary>
    protected void FlyTo(Vector2 end, float arcHeight = 0)
    {
        (_start, _end) = (Position, end);
        _control = ((_start + end) / 2) + new Vector2(0, arcHeight);
        CurTime = 0;
        TotalTime = Data.moveSpeed > 0 ? Vector2.Distance(_start, end) / Data.moveSpeed : Data.lifeTime;
    }

    /// <summary>Moves along the flight and tells whether the bullet touches anything, which is then in <see cref="Found"/>.</summary>
    protected bool MoveAndTouch(float delta)
    {
        var progress = TotalTime > 0 ? Math.Min(1, (CurTime + delta) / TotalTime) : 1;
        Position = ProxyHelper.BezierPoint(_start, _control, _end, progress);
        Turn(progress);
        return Overlap.Circle(Position, Data.radius, originSkill.skillData.targetMask, Found);
    }

    protected void Strike(Node target)
    {
        EffectManager.GetInstance().AddToWorld(originSkill.skillData.impactEffectName, Position);
        Battlefield.PlaySound(originSkill.skillData.impactAudioName, Position);
        originSkill.OnSkillAction(SkillAction.IMPACT, target);
    }

    private static Vector2 Scatter(BulletData data) => data.randomPosition switch
    {
        RandomPosition.CIRCLE => ProxyHelper.Direction(Rng.Range(0f, 360)) * Rng.Range(0.5f, 1) * data.randomSize.X,
        RandomPosition.BOX => new Vector2(Rng.Range(-1f, 1), Rng.Range(-1f, 1)) * data.randomSize,
        _ => Vector2.Zero,
    };

    private void Turn(float progress)
    {
        if (Effect?.transform is not { } picture)
        {
            return;
        }

        if (Data.isRegular)
        {
            var heading = Vector2.Lerp(_control - _start, _end - _control, progress);
            picture.LocalRotation = float.RadiansToDegrees(MathF.Atan2(heading.Y, heading.X));
        }
        else
        {
            picture.LocalScale = new Vector2(_end.X < _start.X ? -1 : 1, 1);
        }
    }
}
