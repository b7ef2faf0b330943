namespace Engine.Canvas;

/// <summary>Lets generic code make a generated components class.</summary>
public interface IViewComponents<out TSelf> where TSelf : ViewComponents
{
    /// <summary>The view file that the class was generated from.</summary>
    static abstract string ViewFile { get; }

    /// <summary>Builds the markup below a parent and binds it.</summary>
    static abstract TSelf Create(Node? parent);

    /// <summary>Binds widgets that are built already.</summary>
    static abstract TSelf Bind(Widget root);
}
