namespace Engine.Canvas;

/// <summary>The base of the generated classes that give typed access to the named widgets of a view file or of a template in it.</summary>
public abstract class ViewComponents(Widget root)
{
    public Widget Root { get; } = root;
}
