namespace Game.Replay.Pvp;

/// <summary>The skills of one fighter of a replay. They show who does what and when, and hurt nobody.</summary>
/// <param name="go">The node of the fighter, with its mount points.</param>
/// <param name="graphic">Its look, if it has one that moves.</param>
public sealed class PvpSkillManager(Node go, GraphicManager? graphic = null)
{
    private readonly List<Skill> _skills = [];
    private readonly Dictionary<int, int> _skillIDDictionary = [];
    private readonly Effector _effector = new();
    private Skill? _curSkill;
    private Skill? _nextSkill;

    public DummyConfig dummyConfig { get; } = graphic?.Mounts ?? new(go);

    public SkillProxyManager proxyManager { get; } = new();

    /// <summary>The fighter stands on the right and faces left.</summary>
    public bool mirror { get; init; }

    /// <summary>Where the skills hit: the stand of the other side's hero.</summary>
    public Vector2 targetPosition { get; init; }

    /// <summary>Whether the skill bar follows this fighter. Both sides may well use the same skills.</summary>
    public bool ShowsOnSkillBar { get; set; }

    public Signal<SkillData> Released { get; } = new();

    /// <summary>Raised with each action of a release.</summary>
    public Signal<SkillData> Acted { get; } = new();

    /// <summary>An id that the table lacks is left out.</summary>
    public void EquipSkill(int skillId, int skillLevel)
    {
        if (GetSkill(skillId) == null)
        {
            if (SkillConfig.GetSkillData(skillId) is not { } data)
            {
                return;
            }

            _skills.Add(new Skill(data, this));
        }

        _skillIDDictionary[skillId] = skillLevel;
    }

    public void UnequipSkill(int skillId) => _skills.RemoveAll(skill => skill.skillData.id == skillId);

    public Skill? GetSkill(int skillId) => _skills.Find(skill => skill.skillData.id == skillId);

    public int GetSkillLevel(int skillId)
    {
        if (_skillIDDictionary.TryGetValue(skillId, out var level))
        {
            return level;
        }

        Log.Error($"找不到技能ID为{skillId}的技能等级");
        return 1;
    }

    /// <summary>Whether one of the skills that take turns is running or about to.</summary>
    public bool InSkillRelease() => _curSkill != null || _nextSkill != null;

    /// <summary>Starts the ready parallel skills, and the first ready one of those that take turns.</summary>
    public void UseSkill()
    {
        foreach (var skill in _skills)
        {
            var type = skill.skillData.releaseType;
            if (skill.IsUsable && (type == ReleaseType.PARALLEL || (type == ReleaseType.SEQUENTIAL && !InSkillRelease())))
            {
                Start(skill);
            }
        }
    }

    public void UseSkillById(int skillId)
    {
        if (GetSkill(skillId) is { IsUsable: true } skill)
        {
            Start(skill);
        }
    }

    public void UpdateLogic(float delta)
    {
        if (_curSkill == null && _nextSkill != null)
        {
            (_curSkill, _nextSkill) = (_nextSkill, null);
            _curSkill.Release();
        }

        if (_curSkill is { CurState: State.CD })
        {
            _curSkill = null;
        }

        foreach (var skill in _skills)
        {
            skill.Update(delta);
        }

        _effector.Update();
        proxyManager.Update(delta);
    }

    public void PlayAnimation(string name, bool loop)
    {
        if (name.Length > 0)
        {
            graphic?.PlayAnim(name, loop);
        }
    }

    /// <summary>Plays an effect on a mount point, which turns with the fighter.</summary>
    public void PlayEffect(string effectName, string dummyName) =>
        _effector.AddEffect(effectName, Vector2.Zero, dummyConfig.GetDummy(dummyName));

    /// <summary>Makes all skills ready and takes away what they have left behind.</summary>
    public void Reset()
    {
        _skills.ForEach(skill => skill.Reset());
        ResetNoTime();
    }

    /// <summary>Takes away what the skills have left behind, but lets each keep its state and time.</summary>
    public void ResetNoTime()
    {
        (_curSkill, _nextSkill) = (null, null);
        _effector.Release();
        proxyManager.Reset();
    }

    internal void Announce(Skill skill)
    {
        if (ShowsOnSkillBar)
        {
            MSG_SKILL_STATUS_CHANGED.Post(skill.skillData.id, (int)skill.CurState, skill.TotalTime);
        }
    }

    private void Start(Skill skill)
    {
        if (skill.skillData.releaseType == ReleaseType.SEQUENTIAL)
        {
            _nextSkill = skill;
        }
        else
        {
            skill.Release();
        }
    }
}
