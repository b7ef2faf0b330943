/*
 * Finds spirits by id and manages which of them stand in the slots. The save holds a spirit id per
 * slot, and the stage decides how many slots are open, counted from the first. SetPresence changes
 * the hero's skills together with the slot.
 */
namespace Game.Events.Holy;

// The slots, whose spirits lend their skills to the hero.
public sealed partial class HolyRuntime
{
    private static SkillmentSystem Skills => SystemsManager.GetInstance().skillmentSystem;

    private int OpenSlots => holyBoostTable.GetUnlockCellCount(holyStage);

    public MysticMember? GetMystic(int mysticId)
    {
        for (var i = 0; i < mystics.Count; i++)
        {
            if (mystics[i].id == mysticId)
            {
                return mystics[i];
            }
        }

        return null;
    }

    public int GetPresence(int index) => _rts.Presence[index];

    public bool IsPresent(int mysticId) => _rts.Presence.Contains(mysticId);

    public bool IsSlotUnlocked(int index) => index < OpenSlots;

    /// <summary>The first stage that opens the slot; 0 when none does.</summary>
    public int GetSlotUnlockStage(int index) =>
        Enumerable.Range(0, holyBoostTable.maxStage + 1).FirstOrDefault(stage => holyBoostTable.GetUnlockCellCount(stage) > index);

    /// <summary>
    /// The slot's own spirit stays in the list. With spirit 7 in slot 0 and 8 in slot 1, slot 0 is
    /// offered 7 and the unplaced spirits, but not 8.
    /// </summary>
    public List<MysticMember> GetPresentCandidates(int slotIndex) =>
        [.. mystics.Where(mystic => mystic.composed && (!IsPresent(mystic.id) || mystic.id == GetPresence(slotIndex)))];

    public bool HaveCandidates() => mystics.Any(mystic => mystic.composed && !IsPresent(mystic.id));

    public bool IsMysticCountLessThanSlotCount() => mystics.Count(mystic => mystic.composed) < OpenSlots;

    /// <param name="mysticId">0 empties the slot.</param>
    public void SetPresence(int index, int mysticId)
    {
        // Reads the old spirit from the slot, so it must run before the slot is overwritten.
        // Unequipping first also means that choosing the same spirit again ends with its skills
        // equipped.
        foreach (var skill in GetMystic(GetPresence(index))?.Config.Skills ?? [])
        {
            Skills.UnequipBySystem(skill);
        }

        foreach (var skill in GetMystic(mysticId)?.Config.Skills ?? [])
        {
            Skills.EquipBySystem(skill);
        }

        _rts.Presence.Modify(index, mysticId);
        MSG_SKILL_MYSTIC_REFRESH.Post();
    }

    /// <summary>0 unless a composed spirit has the skill.</summary>
    public int GetSkillLevel(int skillId)
    {
        for (var i = 0; i < mystics.Count; i++)
        {
            // The first spirit that lists the skill decides, and the search stops there even if it
            // is not composed.
            if (mystics[i].Config.skill1 == skillId || mystics[i].Config.skill2 == skillId)
            {
                return mystics[i].composed ? mystics[i].skillLevel : 0;
            }
        }

        return 0;
    }

    /// <summary>
    /// Looks at open slots only: with two open, 5,0,0,0 has an empty slot and 5,6,0,0 has none.
    /// </summary>
    private bool HasEmptySlot() => _rts.Presence.Take(OpenSlots).Contains(0);
}
