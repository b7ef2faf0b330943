namespace Protocol;

/// <summary>A fallen hero's parting gift.</summary>
public sealed class DeathSkillInfo
{
    public int SkillId { get; set; }

    public int SkillLevel { get; set; }

    /// <summary>How many more heroes get it.</summary>
    public int LastTimes { get; set; }
}
