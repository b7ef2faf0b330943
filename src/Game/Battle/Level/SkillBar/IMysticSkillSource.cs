namespace Game.Battle;

/// <summary>The feature behind the four mystic buttons.</summary>
public interface IMysticSkillSource
{
    bool IsOpen { get; }

    string? GetSkillIcon(int position, int skillID);

    /// <summary>Opens the screen where the skill at that position is chosen.</summary>
    void OpenDetails(int position);
}
