namespace Packer;

/// <summary>When a step runs: checks see everything packed, summaries follow, and the stamp over them comes last.</summary>
public enum PackPhase
{
    Pack,
    Check,
    Summarize,
    Stamp,
}
