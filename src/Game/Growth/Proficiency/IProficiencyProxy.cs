namespace Game.Growth;

/// <summary>The saved levels of one page of the mastery tree, and the skills that they teach.</summary>
public interface IProficiencyProxy
{
    void AddLevel(int id, int level);

    int GetLevel(int id);

    void ResetData();

    /// <summary>Gives the hero a skill of the page, which works at its item's level.</summary>
    void AddSkill(int skillID);

    /// <summary>-1 for a skill that the page has not taught.</summary>
    int GetSkillLv(int skillID);

    void ClearSkills();

    bool IsMaxLevel(int id);
}
