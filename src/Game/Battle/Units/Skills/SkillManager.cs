namespace Game.Battle;

/// <summary>The skills of one unit or summon: their queue, their triggers, and the effects and proxies they leave behind.</summary>
public sealed class SkillManager
{
    /// <summary>The skill that a raid boss gains at each stage; it is ready as soon as it is equipped.</summary>
    public const int BossEffectSkillID = 18010102;

    private readonly List<Skill> _skills = [];
    private readonly List<int> _usableIds = [];
    private readonly Effector _effector = new();
    private Skill? _curSkill;
    private Skill? _nextSkill;

    /// <param name="sprite">The unit whose attributes the skills use.</param>
    /// <param name="ownerGo">The node that casts them.</param>
    /// <param name="dummyConfig">The mount points they use.</param>
    /// <param name="skillIds">The skills to equip.</param>
    /// <param name="graphic">The look that plays their animations.</param>
    public SkillManager(BaseSprite sprite, Node ownerGo, DummyConfig dummyConfig, ReadOnlySpan<int> skillIds, GraphicManager? graphic)
    {
        originSprite = sprite;
        Owner = ownerGo;
        IsPlayer = ownerGo.Layer == UnitLayers.Player;
        this.dummyConfig = dummyConfig;
        this.graphic = graphic;
        foreach (var id in skillIds)
        {
            EquipSkill(id);
        }
    }

    public bool IsPlayer { get; }

    public Node Owner { get; }

    public BaseSprite originSprite { get; }

    public DummyConfig dummyConfig { get; }

    public GraphicManager? graphic { get; }

    public SkillProxyManager proxyManager { get; } = new();

    /// <summary>Every skill that was ever equipped, in that order.</summary>
    public IReadOnlyList<Skill> GetSkills() => _skills;

    public Skill? GetSkill(int id)
    {
        foreach (var skill in _skills)
        {
            if (skill.skillData.id == id)
            {
                return skill;
            }
        }

        return null;
    }

    public OperationData GetProperty(int attributeId) => originSprite.SpriteProperties[attributeId];

    /// <summary>Equips a skill, which starts on its cool-down.</summary>
    public void EquipSkill(int id) => Equip(id, coolDown: id != BossEffectSkillID);

    public void UnequipSkill(int id)
    {
        if (GetSkill(id) is { } skill)
        {
            skill.IsEquiped = false;
            SkillAuraManager.GetInstance().RemoveAura(skill.skillData);
        }
    }

    public void ReplaceSkill(int oldId, int newId)
    {
        UnequipSkill(oldId);
        EquipSkill(newId);
    }

    /// <summary>Releases a skill at once, or queues a sequential one in place of whichever was waiting.</summary>
    public void UseSkillById(int id)
    {
        if (GetSkill(id) is not { } skill)
        {
            return;
        }

        if (!skill.IsUsable)
        {
            Log.Error($"Cur Skill {id} is not usable");
        }
        else if (skill.skillData.skillType == SkillType.PET || skill.skillData.releaseType != ReleaseType.SEQUENTIAL)
        {
            skill.Release();
        }
        else
        {
            _nextSkill = skill;
        }
    }

    public bool InSkillRelease() => _curSkill != null || _nextSkill != null;

    public bool InSkillRelease_Pet() =>
        _skills.Exists(static skill => skill.skillData.skillType == SkillType.PET && skill.CurState == Skill.State.RELEASE);

    /// <summary>The active skills of a release type that could be used now. The list is reused by the next call.</summary>
    public List<int> GetUsableIds(ReleaseType releaseType)
    {
        _usableIds.Clear();
        foreach (var skill in _skills)
        {
            var data = skill.skillData;
            if (data.releaseType == releaseType && data.skillType != SkillType.PET && IsChoosable(skill)
                && (data.systemEnum != SystemEnum.ITEM || !IsPlayer || Battlefield.AutoRelease))
            {
                _usableIds.Add(data.id);
            }
        }

        return _usableIds;
    }

    /// <summary>The spirits' skills that could be used now. The list is reused by the next call.</summary>
    public List<int> GetUsableIds_Pet()
    {
        _usableIds.Clear();
        foreach (var skill in _skills)
        {
            if (skill.skillData.skillType == SkillType.PET && IsChoosable(skill))
            {
                _usableIds.Add(skill.skillData.id);
            }
        }

        return _usableIds;
    }

    public void Update(float delta)
    {
        AdvanceQueue();

        // By index, since a hit can equip another skill.
        for (var i = 0; i < _skills.Count; i++)
        {
            _skills[i].Update(delta);
        }

        UsePassiveSkill();
        _effector.Update();
        proxyManager.Update(delta);
        if (IsPlayer)
        {
            SkillAuraManager.GetInstance().Update();
            SkillTriggerAnalyze.GetInstance().AfterUpdate();
            SkillTriggerAnalyze.GetInstance().AddResetSeconds(delta);
        }
    }

    /// <summary>Calls off everything and makes every skill usable.</summary>
    public void Reset() => Reset(static skill => skill.Reset());

    /// <summary>Calls off everything; each skill starts its present state again.</summary>
    public void ResetToNoChangeState() => Reset(static skill => skill.ResetToNoChangeState());

    /// <summary>Ends the cool-downs of the slot skills.</summary>
    public void ForceToUsable() => _skills.ForEach(static skill => skill.ResetToCD());

    public void PlayAnimation(string name)
    {
        if (name.Length > 0)
        {
            graphic?.PlayAnim(name);
        }
    }

    public void PlayEffect(string effectName, string dummyName)
    {
        if (effectName.Length > 0)
        {
            _effector.AddEffect(effectName, Vector2.Zero, dummyConfig.GetDummy(dummyName));
        }
    }

    public override string ToString() => string.Join('\n', _skills);

    private static bool IsChoosable(Skill skill) =>
        skill.skillData is { useType: not UseType.PASSIVE, releaseType: not ReleaseType.ATTACH } && skill.Check();

    private void Equip(int id, bool coolDown)
    {
        var skill = GetSkill(id);
        if (skill == null)
        {
            if (SkillConfig.GetSkillData(id) is not { } data)
            {
                Log.ErrorOnce($"Missing Skill Data {id}");
                return;
            }

            skill = new Skill(this, data);
            _skills.Add(skill);
        }

        skill.IsEquiped = true;
        if (coolDown)
        {
            skill.ChangeState(Skill.State.CD);
        }

        SkillAuraManager.GetInstance().AddAura(skill.skillData);
    }

    private void AdvanceQueue()
    {
        if (_curSkill == null && _nextSkill != null)
        {
            (_curSkill, _nextSkill) = (_nextSkill, null);
            _curSkill.Release();
        }
        else if (_curSkill is { CurState: not Skill.State.RELEASE })
        {
            // Not only CD: a cool-down that was ended early must not block the queue for good.
            _curSkill = null;
        }
    }

    private void UsePassiveSkill()
    {
        for (var i = 0; i < _skills.Count; i++)
        {
            var skill = _skills[i];
            if (skill.skillData.useType == UseType.PASSIVE && skill.CheckTrigger() && skill.Check())
            {
                UseSkillById(skill.skillData.id);
            }
        }
    }

    private void Reset(Action<Skill> resetSkill)
    {
        _curSkill = null;
        _nextSkill = null;
        _skills.ForEach(resetSkill);
        _effector.Release();
        proxyManager.Reset();
        if (IsPlayer)
        {
            SkillTriggerAnalyze.GetInstance().Reset();
        }
    }
}
