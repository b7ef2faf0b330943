using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>A battle unit: a root node with attributes, a look, skills, a state machine and a death show.</summary>
/// <remarks>Only <see cref="SpriteManager"/> makes units; it calls <see cref="Init"/> after the constructor.</remarks>
public abstract partial class BaseSprite : ILevelInteractor
{
    private const float HitSkinSeconds = 1;
    private const float HitSkinPause = 3;

    private readonly Effector _effector = new();

    protected BaseSprite(int sprID, SpriteRow row)
    {
        SpriteID = sprID;
        Row = row;
        go = new Node($"SpriteID{sprID}SpriteType{row.Type}");
        go.Add(new MBSpriteTag(sprID, row.Type));
        StunShow = new StunShow(this);
    }

    public int SpriteID { get; }

    public SpriteRow Row { get; }

    public int SpriteType => Row.Type;

    public int TableId => Row.ID;

    public Node go { get; }

    public Node SpriteTransform => go;

    public GraphicManager graphic { get; private set; } = null!;

    public DummyConfig dummyConfig => graphic.Mounts;

    /// <summary>The box in which the unit can be hit; it is switched off once the unit is dying.</summary>
    public BoxCollider Border => graphic.Collider;

    /// <summary>None once the unit is dying.</summary>
    public SkillManager? skillManager { get; private set; }

    public SpriteStateMachine StateMachine { get; } = new();

    /// <summary>None for units that decide nothing.</summary>
    public BTBase? BtBase { get; private set; }

    public AIBlackBoard AIBlackBoard { get; } = new();

    public SpriteFlag SpriteFlag { get; } = new();

    public DyingData DyingData { get; } = new();

    public StunShow StunShow { get; }

    public bool IsDying { get; private set; }

    public bool IsReleased { get; private set; }

    /// <summary>The name of the tree that the unit runs, if any.</summary>
    protected virtual string? TreeName => null;

    protected virtual int[] SkillIds => Row.SkillIds;

    public virtual Vector2 GetCenterPosition() => go.Position;

    public virtual void Update()
    {
        skillManager?.Update(Time.Delta);

        // Any message posted on the way may have removed the unit.
        if (!IsReleased)
        {
            StateMachine.Update(this);
        }

        if (!IsReleased)
        {
            _effector.Update();
            graphic.Update(Time.Delta);
        }
    }

    public virtual void FixedUpdate()
    {
    }

    public void Move(Vector2 delta)
    {
        go.Position += delta;
        graphic.SetDir(delta.X >= 0 ? GraphicManager.DIR.RIGHT : GraphicManager.DIR.LEFT);
        graphic.PlayAnim(SpriteAniConfigs.SpineAniWalk, loop: true);
    }

    public void MoveDone()
    {
        ResetDir();
        graphic.PlayAnim(SpriteAniConfigs.SpineAniIdle, loop: true);
    }

    /// <summary>Turns the unit the way it looks at rest.</summary>
    public virtual void ResetDir() => graphic.SetDir(GraphicManager.DIR.RIGHT);

    public void SetColliderActive(bool active) => Border.Enabled = active;

    /// <summary>Starts the unit's death, once; its state machine plays the show from its next step on.</summary>
    public void Dying()
    {
        if (IsDying || IsReleased)
        {
            return;
        }

        IsDying = true;
        OnDying();
        DropSkills();
        SetColliderActive(false);
    }

    /// <summary>The unit has lost HP to a hit.</summary>
    public void OnBeAttack()
    {
        if (DEBUG_MODEL && DEBUG_GM && DEBUG_GM_UNSTOPPABLE && SpriteType != SPRITE_TYPE_BIOLOGY_ROLE)
        {
            Dying();
            return;
        }

        graphic.SwitchSkin(SpriteAniConfigs.HitSkin, HitSkinSeconds, HitSkinPause);
    }

    public EffectEntity? AddEffect(string name, string mountName) =>
        name.Length == 0 ? null : AddEffect(name, go.ToLocal(dummyConfig.GetDummpPos(mountName)));

    public EffectEntity? AddEffect(string name, Vector2 localPosition) => IsReleased ? null : _effector.AddEffect(name, localPosition, go);

    public void RemoveEffect(EffectEntity? entity) => _effector.RemoveEffect(entity);

    public void RemoveEffect(string name) => _effector.RemoveEffect(name);

    public virtual void OnSkillDamaged(int skillID)
    {
    }

    public virtual void OnRespawn(int cid, int nid)
    {
    }

    public virtual void OnCreated(Vector2 begin, Vector2 end)
    {
    }

    public virtual void OnBattleBegin()
    {
    }

    public virtual void OnBattleEnd()
    {
    }

    public virtual void OnLevelExit()
    {
    }

    public virtual void OnPowerSavingModeEnter()
    {
    }

    public virtual void OnPowerSavingModeExit()
    {
    }

    internal void Init()
    {
        BindProperties(PropertyManager.GetInstance().CreateRoleProterty(TableId, SpriteID), customize: true);
        OnRegisterState();
        graphic = CreateGraphic();
        graphic.go.Layer = UnitLayers.OfSpriteType(SpriteType);
        ResetDir();
        skillManager = new SkillManager(this, graphic.go, dummyConfig, SkillIds, graphic);
        skillManager.Reset();
        SetColliderActive(true);
        BtBase = TreeName is { } tree ? new BTBase(this, tree) : null;
        OnInit();
    }

    internal void Release()
    {
        if (IsReleased)
        {
            return;
        }

        IsReleased = true;
        OnRelease();
        BtBase?.Release();
        BtBase = null;
        go.KillTweens();
        go.Destroy();
        SetColliderActive(false);
        SpriteProperties.RemoveListener(COMBAT_ATTRIBUTE_HP, OnHpChanged);
        Guard.Run(static unit => MSG_SPRITE_REMOVED.Post(unit.SpriteID, unit.TableId), this, "BaseSprite Release");
        DropSkills();
        _effector.Release();
    }

    /// <summary>Registers the unit's states, the first one first, and connects them.</summary>
    protected virtual void OnRegisterState() => StateMachine.RegisterState(new SpritePlayingState());

    protected virtual GraphicManager CreateGraphic() => new(Row, go);

    /// <summary>The last step of building the unit.</summary>
    protected virtual void OnInit()
    {
    }

    /// <summary>Collects the death show, while the unit still has its skills.</summary>
    protected virtual void OnDying()
    {
    }

    protected virtual void OnRelease()
    {
    }

    protected void DropSkills(bool keepStates = false)
    {
        var skills = skillManager;
        skillManager = null;
        if (keepStates)
        {
            skills?.ResetToNoChangeState();
        }
        else
        {
            skills?.Reset();
        }
    }

    /// <summary>Adds the row's gold and sound to the death show.</summary>
    protected void CollectLoot(Vector2 position)
    {
        var (factor, power) = Row.GrowsWithLevel && Battlefield.Level is { } level
            ? PropertyTableDatas.GetInstance().GetLevelDiffDrop(level.EpisodeID, level.AreaIndex)
            : (1, 0);
        DyingData.CreateDrop(Row.DropGold * factor, Row.DropGold_power + power, position);
        DyingData.CreateSound(Row.Music);
    }
}
