namespace Engine;

/// <summary>Something authored of which nodes are made: a view, a figure or an effect.</summary>
public sealed class ObjectTemplate(string name, Func<Node> make)
{
    public string Name { get; } = name;

    /// <summary>The template of a view, an effect or a figure of the content, the first of these that there is.</summary>
    public static ObjectTemplate? Find(string name)
    {
        if (ViewFiles.Find(name) is { } view)
        {
            return Of(name, view);
        }

        if (Effects.Find(name) is not null)
        {
            return new ObjectTemplate(name, () => MakeEffect(name));
        }

        return Figures.Find(name) is null ? null : new ObjectTemplate(name, () => MakeFigure(name));
    }

    public static ObjectTemplate Of(string name, Markup view) => new(name, () => WidgetBuilder.Build(view, parent: null));

    /// <summary>A new instance at the top of the stage, named after the template.</summary>
    public Node Instantiate()
    {
        var instance = make();
        instance.Name = Name;
        return instance;
    }

    private static Node MakeEffect(string name)
    {
        var node = new Node();
        node.Add(new ParticleEmitter(name)).Play();
        return node;
    }

    private static Node MakeFigure(string name)
    {
        var node = new Node();
        node.Add(new Figure(name));
        node.Add<Animator>();
        return node;
    }
}
