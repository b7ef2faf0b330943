namespace Game.Core;

/// <summary>Lookups and bulk operations on the scene tree. A lookup that finds nothing gives null.</summary>
public static class TransformHelper
{
    /// <summary>The node of that name or path anywhere below the parent; the parent itself for an empty name.</summary>
    public static Node? GetChild(Node parent, string? childName) => string.IsNullOrEmpty(childName) ? parent : parent.Search(childName);

    /// <summary>Takes the children off the parent now and destroys them at the end of the frame.</summary>
    public static void DestroyAllChild(Node parent)
    {
        foreach (var child in parent.Children.Reverse().ToArray())
        {
            child.SetActive(false);
            child.SetParent(null);
            child.Destroy();
        }
    }

    public static void HideAllChild(Node? root)
    {
        foreach (var child in root?.Children ?? [])
        {
            child.SetActive(false);
        }
    }
}
