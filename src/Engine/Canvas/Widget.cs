using System.Collections.Concurrent;
using System.Reflection;

namespace Engine.Canvas;

/// <summary>A rectangle on the canvas; by itself it draws nothing and places each child by the child's own edges.</summary>
public partial class Widget : Node
{
    private static readonly ConcurrentDictionary<Type, bool> TickingTypes = new();

    // Most widgets of a screen do nothing in a frame, and asking each under a guard costs more than the few that do.
    private readonly bool _ticks;

    public Widget() => _ticks = TickingTypes.GetOrAdd(GetType(), OverridesTick);

    /// <summary>Cuts the children to this rectangle.</summary>
    public bool Clip { get; set; }

    /// <summary>The corner radius of the cut, and of a box's fill.</summary>
    public float Radius { get; set; }

    /// <summary>Draws this and all below without colour.</summary>
    public bool Grey { get; set; }

    /// <summary>Draws above the whole rest of the canvas when greater than 0, the highest last.</summary>
    public int Overlay { get; set; }

    /// <summary>The markup this widget was built from.</summary>
    public Markup? Source { get; internal set; }

    /// <summary>Whether the player has set something here that should still be so when the screen opens again.</summary>
    public virtual bool HoldsChoice => false;

    /// <summary>Whether <see cref="Draw"/> fills the whole rectangle and lets nothing show through.</summary>
    internal virtual bool IsOpaque => false;

    /// <summary>The widget or component of that name below, which must be there.</summary>
    public T Require<T>(string name) where T : class =>
        Search(name)?.Get<T>() ?? throw new InvalidOperationException($"{this} has no {typeof(T).Name} named '{name}'.");

    /// <summary>The topmost active widget of that name below; "view/button" looks for the second name anywhere below the first.</summary>
    public Widget? FindShown(string path)
    {
        var names = path.Split('/', 2);
        return GetAllBelow<Widget>()
            .Where(widget => widget != this && widget.Name == names[0])
            .Select(widget => names.Length == 1 ? widget : widget.FindShown(names[1]))
            .LastOrDefault(widget => widget is not null);
    }

    /// <summary>Called once when markup has given the widget its attributes and children.</summary>
    protected internal virtual void OnBuilt() { }

    /// <summary>Called in every frame while active in the tree, with the real length of the frame.</summary>
    protected virtual void Tick(float seconds) { }

    /// <summary>Draws the widget itself, beneath its children, into <see cref="LocalRect"/>.</summary>
    protected internal virtual void Draw(Painter painter) { }

    /// <summary>Starts cutting the children and tells whether it did.</summary>
    protected internal virtual bool PushClip(Painter painter)
    {
        if (Clip)
        {
            painter.PushClip(LocalRect, Radius);
        }

        return Clip;
    }

    internal void TickTree(float seconds)
    {
        if (_ticks)
        {
            Guard.Run(static it => it.Widget.Tick(it.Seconds), (Widget: this, Seconds: seconds), this);
        }

        for (var i = 0; i < Children.Count; i++)
        {
            if (Children[i] is Widget { Active: true } child)
            {
                child.TickTree(seconds);
            }
        }
    }

    private static bool OverridesTick(Type type) =>
        type.GetMethod(nameof(Tick), BindingFlags.Instance | BindingFlags.NonPublic, [typeof(float)])!.DeclaringType != typeof(Widget);
}
