using System.Reflection;

namespace Engine.Canvas;

/// <summary>
/// Builds widgets from markup. A tag names a widget class, a view file (whose content is put in its place) or a component class (which is
/// added to the enclosing widget); an attribute names a property.
/// </summary>
public static class WidgetBuilder
{
    private static readonly Dictionary<string, string[]> Shorthands = new()
    {
        ["rect"] = [nameof(Widget.Left), nameof(Widget.Top), nameof(Widget.Width), nameof(Widget.Height)],
        ["inset"] = [nameof(Widget.Top), nameof(Widget.Right), nameof(Widget.Bottom), nameof(Widget.Left)],
        ["size"] = [nameof(Widget.Width), nameof(Widget.Height)],
        ["center"] = [nameof(Widget.CenterX), nameof(Widget.CenterY)],
        ["offset"] = [nameof(Node.LocalPosition)],
        ["scale"] = [nameof(Node.LocalScale)],
        ["rotation"] = [nameof(Node.LocalRotation)],
    };

    /// <summary>Builds an element below a parent; it is complete before it becomes active.</summary>
    public static Widget Build(Markup markup, Node? parent)
    {
        var layers = LayersOf(markup);
        var type = MarkupTypes.Find(layers[0].Tag);
        if (type is null || !type.IsAssignableTo(typeof(Widget)))
        {
            throw layers[0].Fault($"<{layers[0].Tag}> is no widget class, component class or view file.");
        }

        var widget = (Widget)Activator.CreateInstance(type)!;
        widget.Active = false;
        widget.Source = markup;
        widget.SetParent(parent);
        try
        {
            Fill(widget, layers);
            widget.OnBuilt();
        }
        catch
        {
            widget.DestroyNow();
            throw;
        }

        widget.Active = layers.Select(layer => layer["active"]).LastOrDefault(value => value is not null) != "false";
        return widget;
    }

    /// <summary>Makes a widget from code as if markup had named its class and styles.</summary>
    public static T Create<T>(Node? parent, string style = "") where T : Widget =>
        (T)Build(new Markup(typeof(T).Name, [("style", style)], [], "", 0), parent);

    /// <summary>Gives a widget what a style itself says, without the ones that it builds upon.</summary>
    public static void Wear(this Widget widget, string style) =>
        SetAttributes(widget, ViewFiles.Theme.FindStyle(style) ?? throw new ArgumentException($"The theme has no style '{style}'."));

    // The view files that an element stands for, innermost first, and then the element itself.
    private static List<Markup> LayersOf(Markup markup)
    {
        List<Markup> layers = [markup];
        while (ViewFiles.Find(layers[0].Tag) is { } file && !layers.Exists(layer => ReferenceEquals(layer, file)))
        {
            layers.Insert(0, file);
        }

        return layers;
    }

    private static void Fill(Widget widget, List<Markup> layers)
    {
        ApplyDefaults(widget, widget.GetType());
        foreach (var layer in layers)
        {
            Apply(widget, layer);
            foreach (var child in layer.Children)
            {
                AddChild(widget, child);
            }
        }
    }

    private static void AddChild(Widget parent, Markup markup)
    {
        if (ViewFiles.Exists(markup.Tag) || MarkupTypes.Find(markup.Tag) is not { } type || !type.IsAssignableTo(typeof(Component)))
        {
            if (markup["template"] is null)
            {
                Build(markup, parent);
            }

            return;
        }

        var component = (Component)Activator.CreateInstance(type)!;
        Apply(component, markup);
        parent.Add(component);
    }

    // A style named like a class holds for every widget of that class.
    private static void ApplyDefaults(Widget widget, Type type)
    {
        if (type != typeof(Widget))
        {
            ApplyDefaults(widget, type.BaseType!);
        }

        if (ViewFiles.Theme.FindStyle(type.Name) is { } style)
        {
            Apply(widget, style);
        }
    }

    private static void Apply(object target, Markup markup)
    {
        foreach (var name in MarkupValues.Words(markup["style"] ?? ""))
        {
            ApplyStyle(target, ViewFiles.Theme.FindStyle(name) ?? throw markup.Fault($"The theme has no style '{name}'."), markup);
        }

        SetAttributes(target, markup);
    }

    private static void SetAttributes(object target, Markup markup)
    {
        foreach (var (name, value) in markup.Attributes)
        {
            var isOwn = name is "style" or "active" or "template" || name.StartsWith(Markup.NotePrefix, StringComparison.Ordinal);
            if (!isOwn && !(name == "name" && (markup.Tag == "Style" || target is Component)))
            {
                SetAttribute(target, name, value, markup);
            }
        }
    }

    // A style may fit other widgets and not this one, so the fault names the place that uses it too.
    private static void ApplyStyle(object target, Markup style, Markup user)
    {
        try
        {
            Apply(target, style);
        }
        catch (MarkupException fault) when (user.File != style.File)
        {
            throw user.Fault(fault.Message);
        }
    }

    private static void SetAttribute(object target, string name, string value, Markup markup)
    {
        if (target is not Widget || !Shorthands.TryGetValue(name, out var properties))
        {
            SetProperty(target, name, value, markup);
            return;
        }

        // Fewer words than properties repeat, so that size="96" is a square and inset="8 16" is symmetric.
        var words = properties.Length == 1 ? [value] : MarkupValues.Words(value);
        if (words.Length == 0 || properties.Length % words.Length != 0)
        {
            throw markup.Fault($"{name}=\"{value}\" needs {properties.Length} values.");
        }

        for (var i = 0; i < properties.Length; i++)
        {
            SetProperty(target, properties[i], words[i % words.Length], markup);
        }
    }

    private static void SetProperty(object target, string name, string value, Markup markup)
    {
        var property = MarkupTypes.FindProperty(target.GetType(), name)
            ?? throw markup.Fault($"{target.GetType().Name} has no attribute '{name}'.");
        try
        {
            property.SetValue(target, MarkupValues.Read(value, property.PropertyType), BindingFlags.DoNotWrapExceptions, null, null, null);
        }
        catch (Exception exception) when (exception is FormatException or ArgumentException or InvalidCastException or OverflowException)
        {
            throw markup.Fault($"{name}=\"{value}\": {exception.Message}");
        }
    }
}
