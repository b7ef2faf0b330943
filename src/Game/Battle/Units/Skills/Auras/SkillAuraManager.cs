namespace Game.Battle;

/// <summary>The auras at work, one for each aura skill whoever has equipped it.</summary>
public sealed class SkillAuraManager : SingletonObject<SkillAuraManager>, IChangeUser
{
    private readonly Dictionary<int, SkillAura> _auras = [];
    private readonly List<StrengthenAura> _strengthening = [];

    /// <summary>Starts the skill's aura; a skill of another kind has none.</summary>
    public void AddAura(SkillData skill)
    {
        if (skill.subData is not AuraData data || _auras.ContainsKey(skill.id))
        {
            return;
        }

        switch (data.auraType)
        {
            case AuraType.STRENGTHEN_SKILL:
                _strengthening.Add(new StrengthenAura(skill));
                _auras[skill.id] = _strengthening[^1];
                break;
            case AuraType.PROPERTY_MODIFY or AuraType.PROPERTY_MODIFY_Operation:
                _auras[skill.id] = new PropertyModifyAura(skill);
                break;
            case AuraType.PROPERTY_TRANSFER:
                _auras[skill.id] = new PropertyTransferAura(skill);
                break;
        }
    }

    public void RemoveAura(SkillData skill)
    {
        if (!_auras.Remove(skill.id, out var aura))
        {
            return;
        }

        aura.OnCleanUp();
        if (aura is StrengthenAura strengthening)
        {
            _strengthening.Remove(strengthening);
        }
    }

    public void Update()
    {
        foreach (var aura in _auras.Values)
        {
            aura.OnUpdate();
        }
    }

    /// <summary>What all auras together add to a variable of a skill.</summary>
    public float GetAuraValue(int skillId, VariableType variable)
    {
        var sum = 0f;
        foreach (var aura in _strengthening)
        {
            sum += aura.GetAruaValue(skillId, variable);
        }

        return sum;
    }

    /// <summary>Ends every aura and withdraws its bonus.</summary>
    [GameStep(GamePhase.LevelExited, 5, 2)]
    public void Release()
    {
        foreach (var aura in _auras.Values)
        {
            aura.OnCleanUp();
        }

        _auras.Clear();
        _strengthening.Clear();
    }

    public void ChangeUser() => Release();
}
