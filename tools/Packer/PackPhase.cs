namespace Packer;

/// <summary>When a step runs: checks see everything packed, and summaries come last.</summary>
public enum PackPhase
{
    Pack,
    Check,
    Summarize,
}
