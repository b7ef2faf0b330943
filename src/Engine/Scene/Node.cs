using System.Collections;

namespace Engine;

/// <summary>A named object of the scene tree, with a placement, children and components.</summary>
public partial class Node
{
    private readonly List<Node> _children = [];
    private readonly List<Component> _components = [];
    private bool _active = true;
    private bool _destroying;
    private int _removals;
    private Scope? _scope;

    /// <summary>Makes a node below a parent, or at the top of the stage.</summary>
    public Node(string name = "", Node? parent = null)
    {
        Name = name;
        Parent = parent ?? Stage.Root;
        Parent._children.Add(this);
        ActiveInTree = Parent.ActiveInTree;
        OnCanvas = Parent.OnCanvas || this is Widget;
    }

    private Node(string name, bool activeInTree)
    {
        Name = name;
        ActiveInTree = activeInTree;
    }

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    /// <summary>The index from <see cref="Layers"/> by which cameras and overlap queries choose nodes.</summary>
    public int Layer { get; set; }

    public Node? Parent { get; private set; }

    /// <summary>Index it in per-frame code: enumerating an interface allocates.</summary>
    public IReadOnlyList<Node> Children => _children;

    public IReadOnlyList<Component> Components => _components;

    /// <summary>The node's own switch; see <see cref="ActiveInTree"/> for the outcome.</summary>
    public bool Active
    {
        get => _active;
        set
        {
            if (_active == value)
            {
                return;
            }

            _active = value;
            OnPlaceChanged();
            RefreshTree();
        }
    }

    public bool ActiveInTree
    {
        get;
        private set => (field, Since) = (value, Moment.Now);
    }

    /// <summary>When the node has come up or gone, or has last become another to the player.</summary>
    internal Moment Since { get; private protected set; }

    /// <summary>
    /// True below a widget, where lengths are design pixels and y points down; on the field they are world units and y points up.
    /// </summary>
    public bool OnCanvas { get; private set; }

    public bool IsDestroyed { get; private set; }

    /// <summary>Owns what must end when the node is destroyed.</summary>
    public Scope Scope => _scope ??= new Scope();

    public int SiblingIndex
    {
        get => Parent?._children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is null)
            {
                return;
            }

            Parent.RemoveChild(this);
            Parent._children.Insert(Math.Clamp(value, 0, Parent._children.Count), this);
            OnPlaceChanged();
        }
    }

    /// <summary>The names from the top of the tree down to this node.</summary>
    public string Path => Parent?.Parent is null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>Switches the node and tells whether that changed anything.</summary>
    public bool SetActive(bool active)
    {
        var changed = _active != active;
        Active = active;
        return changed;
    }

    public void MoveToFirst() => SiblingIndex = 0;

    public void MoveToLast() => SiblingIndex = int.MaxValue;

    /// <summary>Moves the node to the end of another parent, or of the stage, keeping its local or its world placement.</summary>
    public void SetParent(Node? parent, bool keepWorld = false)
    {
        parent ??= Stage.Root;
        if (IsDestroyed || parent == Parent)
        {
            return;
        }

        if (parent.IsBelow(this))
        {
            throw new InvalidOperationException($"'{Path}' cannot become a child of itself.");
        }

        var world = keepWorld ? WorldMatrix : default;
        OnPlaceChanged();
        Parent?.RemoveChild(this);
        Parent = parent;
        parent._children.Add(this);
        OnPlaceChanged();
        InvalidateMatrix();
        if (keepWorld)
        {
            PlaceAt(world);
        }

        RefreshTree();
    }

    /// <summary>Whether this is the given node or one of its descendants.</summary>
    public bool IsBelow(Node ancestor) => this == ancestor || (Parent?.IsBelow(ancestor) ?? false);

    public T Add<T>() where T : Component, new() => Add(new T());

    public T Add<T>(T component) where T : Component
    {
        _components.Add(component);
        component.Attach(this);
        return component;
    }

    /// <summary>Starts a routine that ends with the node, and goes on while it is merely inactive.</summary>
    public Routine StartRoutine(IEnumerator steps) => Routine.Start(steps, Scope);

    /// <summary>Destroys the node and all below it at the end of the frame.</summary>
    public void Destroy() => Stage.QueueDestroy(this);

    public void DestroyNow()
    {
        if (_destroying)
        {
            return;
        }

        _destroying = true;
        Active = false;
        foreach (var component in _components.ToArray())
        {
            component.Destroy();
        }

        (_scope ??= Scope.Closed).Close();

        // Clean-up code may make new children, which must not outlive the tree they are in.
        while (_children.Exists(static child => !child._destroying))
        {
            DestroyChildren();
        }

        IsDestroyed = true;
        Parent?.RemoveChild(this);
        Parent = null;
    }

    public void DestroyChildren()
    {
        // Clean-up code may rescue a sibling, such as a pooled effect, by moving it elsewhere.
        foreach (var child in _children.ToArray())
        {
            if (child.Parent == this)
            {
                child.DestroyNow();
            }
        }
    }

    public override string ToString() => $"{GetType().Name} '{Path}'";

    internal static Node CreateRoot() => new("Stage", activeInTree: true);

    internal void Forget(Component component)
    {
        _components.Remove(component);
        _removals++;
    }

    /// <summary>Called when <see cref="ActiveInTree"/> has changed.</summary>
    protected virtual void OnActiveInTreeChanged() { }

    /// <summary>Called when the node's switch, parent or order has changed.</summary>
    private protected virtual void OnPlaceChanged() { }

    // New nodes sit at the end and are the likeliest to move on.
    private void RemoveChild(Node child)
    {
        _children.RemoveAt(_children.LastIndexOf(child));
        _removals++;
    }

    private void RefreshTree()
    {
        var active = _active && (Parent?.ActiveInTree ?? false);
        var onCanvas = this is Widget || (Parent?.OnCanvas ?? false);
        if (active == ActiveInTree && onCanvas == OnCanvas)
        {
            return;
        }

        OnCanvas = onCanvas;
        if (active != ActiveInTree)
        {
            ActiveInTree = active;
            Guard.Run(static node => node.OnActiveInTreeChanged(), this, this);
        }

        RefreshContents();
    }

    private void RefreshContents()
    {
        // A hook may remove or reorder components and children, and some would be skipped; refreshing is idempotent, so start over then.
        int removals;
        do
        {
            removals = _removals;
            for (var i = 0; i < _components.Count; i++)
            {
                _components[i].Refresh();
            }

            for (var i = 0; i < _children.Count; i++)
            {
                _children[i].RefreshTree();
            }
        }
        while (removals != _removals);
    }
}
