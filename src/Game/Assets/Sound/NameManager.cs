namespace Sound;

/// <summary>Resolves the names of loop sounds; a name without a selector is the clip's own.</summary>
public sealed class NameManager
{
    private readonly Dictionary<string, ISelector> _selectors = [];

    public void RegisterSelector(ISelector selector) => _selectors[selector.name] = selector;

    public bool HasName(string name) => _selectors.ContainsKey(name);

    public string GetOne(string name) => _selectors.GetValueOrDefault(name)?.GetOne() ?? name;
}
