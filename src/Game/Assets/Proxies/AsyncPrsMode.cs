namespace Game.Assets;

/// <summary>How a node is placed when it arrives.</summary>
public enum AsyncPrsMode
{
    /// <summary>As was set while it was awaited.</summary>
    Setting = 0,

    /// <summary>As in its template.</summary>
    Prefab = 1,

    /// <summary>On its parent, neither turned nor scaled.</summary>
    Standard = 2,
}
