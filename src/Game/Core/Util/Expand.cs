namespace Game.Core;

/// <summary>Extensions of scene nodes.</summary>
public static class Expand
{
    /// <summary>Shows or hides a node that may be absent or destroyed.</summary>
    public static void SetActiveLazy(this Node? node, bool flag)
    {
        if (node is { IsDestroyed: false })
        {
            node.SetActive(flag);
        }
    }
}
