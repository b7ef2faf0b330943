namespace Game.Core;

/// <summary>Lookups and bulk operations on the scene tree. A lookup that finds nothing gives null.</summary>
public static class TransformHelper
{
    /// <summary>The node of that name or path anywhere below the parent; the parent itself for an empty name.</summary>
    public static Node? GetChild(Node parent, string? childName) => string.IsNullOrEmpty(childName) ? parent : parent.Search(childName);

    public static Node? GetChildByTag(Node parent, string tagName) => parent.Children.FirstOrDefault(child => child.Tag == tagName);

    public static Node? GetBodyParts(Node target, string? parent, string? child = null) =>
        GetChild(target, parent) is { } part ? GetChild(part, child) : null;

    public static void ChangeLayer(Node? node, string layerName, bool changeChildren)
    {
        if (node == null)
        {
            return;
        }

        var layer = Layers.Index(layerName);
        foreach (var changed in changeChildren ? node.GetAllBelow<Node>(includeInactive: true) : [node])
        {
            changed.Layer = layer;
        }
    }

    public static void DestroyChild(Node parent, string childName) => GetChild(parent, childName)?.Destroy();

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

    public static void DestroyAllChildImmediate(Node parent) => parent.DestroyChildren();

    public static void HideAllChild(Node? root)
    {
        foreach (var child in root?.Children ?? [])
        {
            child.SetActive(false);
        }
    }
}
