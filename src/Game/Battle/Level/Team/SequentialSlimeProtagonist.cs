/*
 * Walks through a list of roles by index: those before _index have fallen, and the one at it
 * fights. DeductLife moves the index on when the fighting role falls, and the next
 * CreateSpriteEntity makes the successor's unit and hands it skills and cool-downs. CopyToList has
 * to supply the roles before a unit is made, and ExtendSkillCD has to run before the successor is
 * made for its notes to count.
 */
using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>Roles that fight in turn. The next one inherits the farewell skills and the running cool-downs of those before it.</summary>
public sealed class SequentialSlimeProtagonist : BaseSlimeProtagonist
{
    /// <summary>
    /// Stands for a slot skill that the falling role's manager does not list, so that no remaining
    /// time can be worked out.
    /// </summary>
    private const float FullCooldown = -1;

    /// <summary>
    /// Keyed by skill id. A used-up entry stays in here with Remaining 0, so that TryAdd cannot
    /// renew it before ResetSpawn removes it.
    /// </summary>
    private readonly OrderedDictionary<int, TransferSkillData> _transferSkills = [];
    private readonly Dictionary<int, float> _cooldowns = [];
    private List<int> _roles = [];
    private int _index;

    public void CopyToList(IEnumerable<int> roleIDs) => _roles = [.. roleIDs];

    public override int GetCurRoleTableID() => _roles[_index];

    public override int GetIndex() => _index;

    public override bool HealthDepleted() => _index >= _roles.Count;

    /// <summary>Begins with the first role again. What has been handed on often enough can be left behind anew.</summary>
    public override void ResetSpawn()
    {
        _index = 0;
        foreach (var skill in _transferSkills.Where(pair => pair.Value.Remaining <= 0).Select(pair => pair.Key).ToList())
        {
            _transferSkills.Remove(skill);
        }
    }

    public override int DeductLife(int id)
    {
        // The fall of another unit costs nothing. An empty list counts as depleted, which keeps
        // GetCurRoleTableID from indexing it and leads to DIE below.
        if (!HealthDepleted() && id != GetCurRoleTableID())
        {
            return LEVEL_PROTAGONIST_DEDUCT_RESULT_NOTHING;
        }

        if (_index + 1 >= _roles.Count)
        {
            return LEVEL_PROTAGONIST_DEDUCT_RESULT_DIE;
        }

        CurRoleSprite?.OnRespawn(id, _roles[_index + 1]);
        _index++;
        return LEVEL_PROTAGONIST_DEDUCT_RESULT_RESPAWN;
    }

    public override void CreateSpriteEntity(ISpriteHelper spriteHelper, bool skillReset)
    {
        // The index decides about the reset, not the caller's skillReset. This call comes first
        // because it creates the unit and equips the slot skills whose cool-downs are set
        // afterwards.
        base.CreateSpriteEntity(spriteHelper, skillReset: _index == 0);
        if (_index > 0 && CurRoleSprite is { skillManager: { } skills } role)
        {
            CollectFarewellSkills(_roles[_index - 1]);
            HandOverSkills(role, skills);
        }
    }

    public override void DisconnectSpriteEntity()
    {
        base.DisconnectSpriteEntity();
        _transferSkills.Clear();
    }

    /// <summary>Notes how long the slot skills of a falling role still have to wait.</summary>
    public void ExtendSkillCD(SkillManager skillManager)
    {
        _cooldowns.Clear();
        foreach (var slot in SystemsManager.GetInstance().skillmentSystem.ProxyLogic.Slots)
        {
            if (!slot.isLock && slot.skillId != 0)
            {
                _cooldowns[slot.skillId] = FullCooldown;
            }
        }

        foreach (var skill in skillManager.GetSkills().Where(skill => _cooldowns.ContainsKey(skill.skillData.id)))
        {
            // A skill with TotalTime 8 and CurTime 3 has 5 left to wait.
            _cooldowns[skill.skillData.id] = skill.TotalTime - skill.CurTime;
        }
    }

    private void CollectFarewellSkills(int fallenRole)
    {
        var roles = SystemsManager.GetInstance().roleSystem;
        if (!roles.GetRoleDeathSkillIDWithLevel(fallenRole, out var skill, out var hidden, out var times)
            || !roles.IsUnlockSkill(fallenRole, skill, out _))
        {
            return;
        }

        _transferSkills.TryAdd(skill, new TransferSkillData(fallenRole, times));
        if (hidden > 0)
        {
            _transferSkills.TryAdd(hidden, new TransferSkillData(fallenRole, times));
        }
    }

    private void HandOverSkills(RoleSprite heir, SkillManager skills)
    {
        // With times 2, a skill reaches the next two heirs and is then filtered out. Only the
        // entry's counter changes, not the dictionary being enumerated.
        foreach (var (skillID, transfer) in _transferSkills.Where(pair => pair.Value.Remaining > 0))
        {
            transfer.Remaining--;
            heir.Inherit(skillID);
            MSG_HUD_ASSEMBLE_DEATH_SKILL.Post(heir.SpriteID, transfer.RoleID, skillID);
        }

        foreach (var skill in skills.GetSkills())
        {
            if (_cooldowns.TryGetValue(skill.skillData.id, out var seconds))
            {
                skill.ChangeState(Skill.State.CD, seconds);
            }
        }
    }

    private sealed class TransferSkillData(int roleID, int heirs)
    {
        public int RoleID { get; } = roleID;

        public int Remaining { get; set; } = heirs;
    }
}
