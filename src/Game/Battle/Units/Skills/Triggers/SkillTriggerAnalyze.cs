/*
 * Gathers battle events through the Add methods and answers Check from them, or from the present
 * state of the battle. The player's SkillManager drives the frame: passive skills are checked
 * first, then AfterUpdate removes the counts that a successful check has marked, then the clock
 * advances. Reset empties all counters and the clock.
 */
namespace Game.Battle;

/// <summary>Counts what happens to the player's side, and tells passive skills and auras whether their trigger holds.</summary>
public sealed class SkillTriggerAnalyze : SingletonObject<SkillTriggerAnalyze>
{
    /// <summary>
    /// A trigger value of 2500 gives 0.25, so it holds at a quarter of the maximum HP or below.
    /// </summary>
    private const float HpShareUnit = 0.0001f;

    private readonly EventCounter _playerAttacked = new();
    private readonly EventCounter _useAnyItemSkill = new();
    private readonly EventCounter _useTargetItemSkill = new();
    private readonly EventCounter _partnerAttackCount = new();
    private readonly EventCounter[] _counters;
    /// <summary>
    /// Seconds since the last Reset. No check uses them up, so a time trigger stays true once
    /// reached.
    /// </summary>
    private float _resetSecond;
    private int _hpLevel;

    public SkillTriggerAnalyze() => _counters = [_playerAttacked, _useAnyItemSkill, _useTargetItemSkill, _partnerAttackCount];

    public void AddPlayerAttacked() => _playerAttacked.Add();

    public void AddPartnerAttackCount(int partnerTag) => _partnerAttackCount.Add(partnerTag);

    public void AddUseAnyItemSkill() => _useAnyItemSkill.Add();

    public void AddUsedTargetItemSkill(int skillId) => _useTargetItemSkill.Add(skillId);

    public void AddResetSeconds(float delta) => _resetSecond += delta;

    /// <summary>
    /// The completeness test comes first, so the values are not read when it fails. A success marks
    /// the event as used even if the skill's chance roll then fails. A type without a case holds at
    /// once.
    /// </summary>
    public bool Check(TriggerType triggerType, TriggerData data) => data.IsCompleteFor(triggerType) && triggerType switch
    {
        TriggerType.PARTNER_TAG_COUNT => CountPartners(tag: data.values[0]) >= data.values[1],
        TriggerType.USE_ANY_ITEM_SKILL => _useAnyItemSkill.Check(),
        TriggerType.USE_TARGET_ITEM_SKILL => _useTargetItemSkill.Check(data.values[0]),
        TriggerType.PLAYER_ATTACKED => _playerAttacked.Check(),
        TriggerType.PARTNER_TAG_ATTACK => _partnerAttackCount.Check(data.values[0], atLeast: data.values[1]),
        TriggerType.TIME_AFTER_RESET => _resetSecond >= data.values[0],
        TriggerType.HP_LESS_THAN => Battlefield.Role is { } role && role.Hp <= role.HpMax * (OperationData)(data.values[0] * HpShareUnit),
        TriggerType.BlocWar_Hp_Change => BossStageRose(),
        _ => true,
    };

    /// <summary>Ends a frame: clears the events that were used.</summary>
    public void AfterUpdate()
    {
        // Counts whose check failed are kept and add up over frames: with 3 needed, 2 now and 1
        // later succeed.
        foreach (var counter in _counters)
        {
            counter.AfterUpdate();
        }
    }

    public void Reset()
    {
        foreach (var counter in _counters)
        {
            counter.Reset();
        }

        _resetSecond = 0;

        // Hits in the rest of this frame still belong to the fight that has ended.
        _playerAttacked.MarkUsed();
    }

    private static int CountPartners(int tag)
    {
        var count = 0;
        foreach (var partner in Battlefield.Partners)
        {
            // An empty place counts 0, since null equals no tag.
            count += partner?.tag == tag ? 1 : 0;
        }

        return count;
    }

    private bool BossStageRose()
    {
        // Compares with the level stored by the previous call: going from 2 to 3 gives true, and
        // asking again at 3 gives false. Without a registered source the level is 0.
        var before = _hpLevel;
        _hpLevel = SkillLevels.GetInstance().Find(SystemEnum.BlocWar, 0) ?? 0;
        return _hpLevel > before;
    }
}
