namespace Protocol;

/// <summary>What comes with the save, so that idle rewards are right before the full relation has been fetched.</summary>
public sealed class LordMiniData
{
    public int slaves { get; set; }

    public bool hasLord { get; set; }

    public int LordStage { get; set; }
}
