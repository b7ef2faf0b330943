namespace Game.Growth;

/// <summary>The names under which a relic's state is saved.</summary>
public sealed class RemainKeys(int remainId)
{
    public string Locked { get; } = $"Remain_{remainId}_locked";

    public string Level { get; } = $"Remain_{remainId}_level";

    public string BreakThrough { get; } = $"Remain_{remainId}_breakthrough";
}
