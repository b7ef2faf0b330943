namespace VURUD.Plugin.Utils;

/// <summary>Shows, hides and clears the objects of the scene.</summary>
public static class UguiExtension
{
    /// <summary>Switches the node that a component is on.</summary>
    public static void SetActive(this Component component, bool active) => component.Node.Active = active;

    public static void SetParentActive(this Node node, bool active) => node.Parent!.Active = active;

    /// <summary>Hides a widget without changing the layout; nothing hidden takes the pointer.</summary>
    public static void SetVisible(this Widget canvasGroup, bool visible) =>
        (canvasGroup.Alpha, canvasGroup.PassThrough) = (visible ? 1 : 0, !visible);

    /// <summary>Destroys all children at the end of the frame, the last one first.</summary>
    public static void DestroyAll(this Node transform)
    {
        for (var i = transform.Children.Count - 1; i >= 0; i--)
        {
            transform.Children[i].Destroy();
        }
    }

    /// <summary>Destroys all children at once, the last one first.</summary>
    public static void DestroyAllIm(this Node transform)
    {
        for (var i = transform.Children.Count - 1; i >= 0; i--)
        {
            transform.Children[i].DestroyNow();
        }
    }
}
