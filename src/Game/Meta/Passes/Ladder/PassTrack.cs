namespace Game.Meta;

/// <summary>A column of a pass and its claims by step id. One that is sold by itself names its product and its purchase.</summary>
public sealed record PassTrack(string TitleKey, Func<int, bool> IsClaimed, Action<int> MarkClaimed)
{
    public bool IsOwned { get; init; } = true;

    public string Product { get; init; } = "";

    public Action? Buy { get; init; }

    public static PassTrack Over(string titleKey, KwdDictionary<int, bool> claims) =>
        new(titleKey, id => claims.GetValueOrDefault(id), id => claims[id] = true);
}
