namespace Game.Meta;

/// <summary>A column of a pass and its claims by step id. One that is sold by itself names its product and its purchase.</summary>
public sealed record PassTrack(string TitleKey, Func<int, bool> IsClaimed, Action<int> MarkClaimed)
{
    public bool IsOwned { get; init; } = true;

    /// <summary>Whether the prize of a step is paid for, where a track is sold in parts.</summary>
    public Func<int, bool>? OwnsStep { get; init; }

    public string Product { get; init; } = "";

    public Action? Buy { get; init; }

    public bool Opens(int stepId) => OwnsStep?.Invoke(stepId) ?? IsOwned;
}
