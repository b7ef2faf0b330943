namespace Engine.Canvas;

/// <summary>What the generated components classes call to find their widgets and templates.</summary>
public static class Binder
{
    /// <summary>
    /// The widget or component at or below a root that a view file gives that name; included files may use the same names.
    /// </summary>
    public static T Find<T>(Widget root, string file, string name) where T : class
    {
        var owner = typeof(T).IsAssignableTo(typeof(Component))
            ? Search(root, widget => Declares(widget, file, "name", name))
            : Search(root, widget => widget != root && widget.Source is { } source && source["name"] == name && IsFrom(source, file));
        return owner?.Get<T>() ?? throw new InvalidOperationException($"{root} has no {typeof(T).Name} named '{name}'.");
    }

    /// <summary>The widget in which the copies of a template belong.</summary>
    public static Widget Parent(Widget root, string file, string template) =>
        Search(root, widget => Declares(widget, file, "template", template)) ?? root;

    /// <summary>The element of a view file that is marked as the template of that name.</summary>
    public static Markup Template(string file, string template) =>
        ViewFiles.Find(file)?.SelfAndDescendants().FirstOrDefault(it => it["template"] == template)
        ?? throw new InvalidOperationException($"The view file '{file}' has no template '{template}'.");

    private static Widget? Search(Node node, Func<Widget, bool> matches)
    {
        var found = node is Widget widget && matches(widget) ? widget : null;
        for (var i = 0; found is null && i < node.Children.Count; i++)
        {
            found = Search(node.Children[i], matches);
        }

        return found;
    }

    private static bool Declares(Widget widget, string file, string attribute, string value)
    {
        var markup = widget.Source?.Tag == file ? ViewFiles.Find(file) : widget.Source;
        return markup is not null && IsFrom(markup, file) && markup.Children.Any(child => child[attribute] == value);
    }

    private static bool IsFrom(Markup markup, string file) => Path.GetFileNameWithoutExtension(markup.File.AsSpan()).SequenceEqual(file);
}
