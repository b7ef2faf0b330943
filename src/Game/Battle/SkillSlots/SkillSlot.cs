namespace Game.Battle;

/// <summary>One saved skill slot of the main role.</summary>
public sealed class SkillSlot
{
    public bool isLock { get; set; }

    /// <summary>The slot was just unlocked and has yet to show it.</summary>
    public bool playAni { get; set; }

    /// <summary>The skill prop in the slot; 0 for none.</summary>
    public int skillId { get; set; }
}
