namespace Game.Battle;

/// <summary>What one kind of action reads from the "Param" columns of a skill's row.</summary>
public interface ISkillSubData
{
    /// <summary>Called whenever any unit releases the skill.</summary>
    void Prepare()
    {
    }
}
