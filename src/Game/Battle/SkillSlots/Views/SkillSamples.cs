namespace Game.Battle;

/// <summary>Gives previews of the skill screens something to show, by changing the account they run on.</summary>
internal static class SkillSamples
{
    private const int OwnedSkills = 11;
    private const int OpenSlots = 4;

    /// <summary>Some skills, the best three of them equipped, a free slot and two locked ones; answers the best.</summary>
    public static int Learn()
    {
        var skills = SystemsManager.GetInstance().skillmentSystem;
        var owned = PropTableDatas.GetInstance().GetPropIDsByPropType(GameConstants.PROP_TYPE_SKILL).Take(OwnedSkills).Reverse().ToList();
        foreach (var (rank, skillId) in owned.Index())
        {
            skills.PropGrowthSystem.AddProp(skillId, 1 + rank % 3);
            skills.ProxyLogic.UnlockSlot(rank % OpenSlots);
            if (rank < OpenSlots - 1 && !skills.ProxyLogic.IsEquiped(skillId))
            {
                skills.Equip(skillId);
            }
        }

        return owned[0];
    }
}
