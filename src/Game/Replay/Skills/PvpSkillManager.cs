namespace Game.Replay;

/// <summary>A fighter of a replay. It shows the skills of the street fight with their timing, but they hurt nobody.</summary>
public sealed class PvpSkillManager
{
    private const float LightFlinch = 0.15f;
    private const float HeavyFlinch = 0.7f;
    private const float LongestFall = 0.7f;

    private readonly List<PvpSkill> _skills = [];
    private readonly List<PvpProxy> _proxies = [];
    private PvpSkill? _current;
    private float? _secondsToVanish;

    public PvpSkillManager(GraphicManager graphic, BattleTeam team)
    {
        (Graphic, Team, Mounts) = (graphic, team, new DummyConfig(graphic.go));
        graphic.SetDir(team.IsPlayer ? GraphicManager.DIR.RIGHT : GraphicManager.DIR.LEFT);
        graphic.PlayAnim(SpriteAniConfigs.SpineAniIdle);
    }

    public GraphicManager Graphic { get; }

    public BattleTeam Team { get; }

    public DummyConfig Mounts { get; }

    /// <summary>Skills that the table lacks, and those with nothing to show, are left out.</summary>
    public void EquipSkills(IEnumerable<int> skillIds)
    {
        foreach (var id in skillIds)
        {
            if (GetSkill(id) == null && SkillConfig.GetSkillData(id) is { useType: UseType.ACTIVE, skillAction: not SkillAction.AURA } data)
            {
                _skills.Add(new PvpSkill(data, this));
            }
        }
    }

    public PvpSkill? GetSkill(int skillId) => _skills.Find(skill => skill.Data.id == skillId);

    /// <summary>Starts the ready parallel skills, and the first ready one of those that take turns.</summary>
    public void UseSkill()
    {
        PvpSkill? next = null;
        foreach (var skill in _skills)
        {
            if (skill.Data.releaseType == ReleaseType.PARALLEL)
            {
                skill.Release();
            }
            else if (skill is { IsUsable: true, Data.releaseType: ReleaseType.SEQUENTIAL } && (next == null || Varies(next, skill)))
            {
                next = skill;
            }
        }

        if (next != null && _current?.CurState != Skill.State.RELEASE)
        {
            _current = next;
            next.Release();
        }
    }

    /// <summary>False once a fallen fighter has left the picture.</summary>
    public bool UpdateLogic(float delta)
    {
        Graphic.Update(delta);
        foreach (var skill in _skills)
        {
            skill.Update(delta);
        }

        for (var i = _proxies.Count - 1; i >= 0; i--)
        {
            if (_proxies[i].Update(delta))
            {
                _proxies[i].Destroy();
                _proxies.RemoveAt(i);
            }
        }

        _secondsToVanish -= delta;
        if (_secondsToVanish is not <= 0)
        {
            return true;
        }

        Graphic.Vanish();
        Graphic.go.DestroyNow();
        return false;
    }

    public void AddProxy(PvpProxy proxy) => _proxies.Add(proxy);

    /// <summary>Plays an effect once at a mount point, facing the way the fighter does.</summary>
    public void PlayEffect(string effect, string mount) => PlayEffect(effect, Mounts.GetDummpPos(mount));

    public void PlayEffect(string effect, Vector2 place)
    {
        // One that loops would stay for ever, and only a proxy takes its effect away again.
        if (effect.Length > 0 && Effects.Find(effect) is { Loops: false })
        {
            EffectManager.GetInstance().AddToWorld(effect, place)?.transform?.LocalScale = new Vector2(Team.IsPlayer ? 1 : -1, 1);
        }
    }

    public void Flinch(bool isHeavy)
    {
        Graphic.Motion?.Flinch(isHeavy ? HeavyFlinch : LightFlinch);
        if (isHeavy)
        {
            Graphic.Flicking();
            PlayEffect(UnitEffects.CriticalHit, DummyConfig.Center);
            Battlefield.PlaySound("critical", Graphic.go.Position);
        }
    }

    public void Cheer(float seconds)
    {
        Reset();
        Graphic.Cheer(seconds);
    }

    public void Fall()
    {
        if (_secondsToVanish != null)
        {
            return;
        }

        Reset();
        Graphic.PlayDefeat(SpriteAniConfigs.SpineAniDie);
        _secondsToVanish = Math.Min(LongestFall, Graphic.GetDefeatDuration(SpriteAniConfigs.SpineAniDie));
    }

    /// <summary>Ends all skills and takes away what they have thrown or summoned.</summary>
    public void Reset()
    {
        _skills.ForEach(skill => skill.Reset());
        _skills.Clear();
        _proxies.ForEach(proxy => proxy.Destroy());
        _proxies.Clear();
    }

    // Plain attacks are always ready, so without a toss only the first would ever be seen.
    private static bool Varies(PvpSkill chosen, PvpSkill other) => chosen.Data.cdTime == 0 && other.Data.cdTime == 0 && Rng.Value < 0.4f;
}
