namespace Game.UI;

/// <summary>A place for one of several view files, such as the backdrop of an offer; each is built when first shown.</summary>
public sealed class ViewSlot : Widget
{
    public void Show(string view)
    {
        foreach (var child in Children)
        {
            child.Active = child.Name == view;
        }

        if (view != "" && !Children.Any(child => child.Active))
        {
            ViewFiles.Build(view, this).Name = view;
        }
    }
}
