namespace Game.Battle;

/// <summary>One row of the skill table; content/tables/units/README.md explains the columns.</summary>
public sealed partial class SkillData(TableDatas.RowHandle row)
{
    public int id { get; } = row.IntID;
    public int levelRelevantId { get; } = row.Int("LevelRelevantId");
    public int descRelevantId { get; } = row.Int("DescRelevantId");
    public int attachId { get; } = row.Int("AttachId");
    public SystemEnum systemEnum { get; } = (SystemEnum)row.Int("SystemEnum", (int)SystemEnum.ORIGIN);
    public UseType useType { get; } = (UseType)row.Int("UseType", (int)UseType.ACTIVE);
    public SkillType skillType { get; } = (SkillType)row.Int("SkillType", (int)SkillType.SKILL);
    public int maxLevel { get; } = row.Int("MaxLevel");

    /// <summary>0 when the skill's attribute bonuses count for the fighting capacity.</summary>
    public int skillPowerType { get; } = row.Int("SkillPowerType");

    public string nameKey { get; } = row.Text("Namekey");
    public string descKey { get; } = row.Text("DescKey");
    public string icon { get; } = row.Text("Icon");
    public string effectName { get; } = row.Text("EffectName");
    public string effectDummyName { get; } = row.Text("EffectDummyName");

    /// <summary>Played at the mount point of <see cref="effectName"/> with every hit, where that one plays at the start.</summary>
    public string strikeEffectName { get; } = row.Text("StrikeEffectName");

    public string animationName { get; } = row.Text("AnimationName");
    public string audioName { get; } = row.Text("AudioName");
    public string impactEffectName { get; } = row.Text("ImpactEffectName");
    public string impactAudioName { get; } = row.Text("ImpactAudioName");
    public bool shakeScreen { get; } = row.Int("ShakeScreen") == 1;
    public float shakeDuration { get; } = row.Float("ShakeDuration");
    public float shakeStren { get; } = row.Float("ShakeStren");
    public HitWeight weight { get; } = (HitWeight)row.Int("Weight");

    /// <summary>How far the caster's picture may dart towards its target, in world units.</summary>
    public float lunge { get; } = row.Float("Lunge");

    /// <summary>The caster's picture rushes out of the view and comes back from behind.</summary>
    public bool laps { get; } = row.Int("Laps") == 1;

    public ReleaseType releaseType { get; } = (ReleaseType)row.Int("ReleaseType", (int)ReleaseType.SEQUENTIAL);

    /// <summary>The skill is usable only while its scope holds a target.</summary>
    public bool releaseCheck { get; } = row.Int("ReleaseCheck") == 1;

    /// <summary>The first hit comes right after the lead-in instead of one interval later.</summary>
    public bool releaseZero { get; } = row.Int("ReleaseZero") == 1;

    public int releaseLimit { get; } = row.Int("ReleaseLimit");
    public float releaseEmpty { get; } = row.Float("ReleaseEmpty");
    public float releaseTime { get; } = row.Float("ReleaseTime");
    public float releaseInterval { get; } = row.Float("ReleaseInterval");
    public float cdTime { get; } = row.Float("CDTime");

    /// <summary>The owner's cool-down attribute scales the cool-down.</summary>
    public bool cdType { get; } = row.Int("CDType") == 1;

    public TriggerType triggerType { get; } = (TriggerType)row.Int("TriggerType", (int)TriggerType.NONE);
    public TriggerData triggerData { get; } = new(row);
    public float triggerPr { get; } = row.Float("TriggerPr");

    public string scopeDummy { get; } = row.Text("ScopeDummy");
    public Vector2 scopeSize { get; } = new(row.Float("ScopeSizeX"), row.Float("ScopeSizeY"));
    public ScopeType scopeType { get; } = (ScopeType)row.Int("ScopeType");
    public ChooseType chooseType { get; } = (ChooseType)row.Int("ChooseType");
    public int targetCount { get; } = row.Int("TargetCount");
    public int targetMask { get; } = UnitLayers.Mask(row.Texts("TargetMask"));

    /// <summary>The action is applied to each chosen target; otherwise it runs without one.</summary>
    public bool targetCheck { get; } = row.Int("TargetCheck") == 1;

    public SkillAction skillAction { get; } = (SkillAction)row.Int("SkillAction");
    public ISkillSubData subData { get; } = ReadAction(row);
    public float baseDamage { get; } = row.Float("BaseDamage");
    public bool multiDamage { get; } = row.Int("MultiDamage") == 1;
    public ImpactSource impactSource { get; } = (ImpactSource)row.Int("DamageType", (int)ImpactSource.SELF);
    public float damagePercent { get; } = row.Float("DamagePr");
    public EffectType effectType { get; } = (EffectType)row.Int("EffectType");
    public float effectPr { get; } = row.Float("EffectPr");
    public float effectTime { get; } = row.Float("EffectTime");
    public StunLook? stunLook { get; } = Rows<StunLook>.Find(row.Text("StunLook"));

    /// <summary>The arguments of the description, in order.</summary>
    public (VariableType Variable, DescType Form)[] descValues { get; } =
        [.. row.Ints("DescParam").Zip(row.Ints("DescType"), (variable, form) => ((VariableType)variable, (DescType)form))];

    /// <summary>The growth of each variable with every level.</summary>
    public VariableValues levelParams { get; } = new(row.Ints("LevelParam"), row.Floats("VariableValue"));

    private static ISkillSubData ReadAction(TableDatas.RowHandle row) => (SkillAction)row.Int("SkillAction") switch
    {
        SkillAction.IMPACT => new ImpactData(row),
        SkillAction.BULLET => new BulletData(row),
        SkillAction.SUMMONER => new SummonerData(row),
        SkillAction.BUFF => new BuffData(row),
        SkillAction.AURA => new AuraData(row),
        SkillAction.CUSTOMIZE => new CustomizeData(row),
        SkillAction.RECOVER => new RecoverData(row),
        SkillAction.SHIELD => new ShieldData(row),
        SkillAction.INVINCIBLE => new InvincibleData(row),
        var unknown => throw new FormatException($"{(int)unknown} is no SkillAction"),
    };
}
