/*
 * Gives a game object a position, rotation, scale and place in a tree before its node is there.
 * Reads and writes go through innerTrans, which is the dummy while the node is awaited and the
 * node itself afterwards. OnSetup makes the switch: it puts the arrived node under the parent,
 * copies the dummy's values if prsMode is Setting, moves the children over and destroys the dummy.
 * Beside the tree of nodes, _parent and _children form a tree of transforms, whose two directions
 * the constructor, ChangeParent and OnDispose have to change together.
 */
namespace Game.Assets;

/// <summary>
/// The placement of an <see cref="AsyncGameObject"/>. While the node is awaited, a dummy node takes its place and passes the values on.
/// </summary>
public sealed class AsyncTransform : AsyncComponent
{
    private const float RightAngle = 90;

    private readonly List<AsyncTransform> _children = [];
    private readonly Queue<AsyncTransform> _searchqueue = [];
    private AsyncTransform? _parent;
    private Node? _dummy;

    public AsyncTransform(AsyncGameObject owner, AsyncTransform? parent) : base(owner)
    {
        _parent = parent;
        parent?._children.Add(this);
        transform = owner.gameObject;
        if (!owner.isDone)
        {
            _dummy = new Node("dummy_" + owner.name, parent?.innerTrans);
        }
    }

    public override Type type => typeof(Node);

    /// <summary>The node itself, once it has arrived.</summary>
    public Node? transform { get; private set; }

    /// <summary>
    /// Read when the node arrives, and again when the parent's node arrives after it. Only Setting
    /// copies the dummy's local values; with Prefab, what was written to them is dropped.
    /// </summary>
    public AsyncPrsMode prsMode { get; set; } = AsyncPrsMode.Prefab;

    /// <summary>The node or its dummy.</summary>
    public Node innerTrans => transform ?? _dummy ?? throw new ObjectDisposedException(nameof(AsyncTransform));

    /// <summary>A change keeps the place in the world.</summary>
    public AsyncTransform? parent { get => _parent; set => ChangeParent(value); }

    public Vector2 localPosition { get => innerTrans.LocalPosition; set => innerTrans.LocalPosition = value; }

    public float localRotation { get => innerTrans.LocalRotation; set => innerTrans.LocalRotation = value; }

    public Vector2 localScale { get => innerTrans.LocalScale; set => innerTrans.LocalScale = value; }

    public Vector2 position { get => innerTrans.Position; set => innerTrans.Position = value; }

    public float rotation { get => innerTrans.Rotation; set => innerTrans.Rotation = value; }

    public Vector2 right { get => Direction(rotation); set => rotation = AngleOf(value); }

    /// <summary>
    /// With rotation 0, up is (0, 1). Setting up to (-1, 0) gives 180 - 90 = 90 degrees.
    /// </summary>
    public Vector2 up { get => Direction(rotation + RightAngle); set => rotation = AngleOf(value) - RightAngle; }

    public Matrix3x2 localToWorldMatrix => innerTrans.WorldMatrix;

    public void SetParent(AsyncTransform? newParent) => ChangeParent(newParent);

    /// <summary>
    /// Hands out the list itself, so moving a child to another parent during a foreach over it
    /// breaks the loop.
    /// </summary>
    public List<AsyncTransform> GetChildren() => _children;

    public AsyncTransform? GetChild(string name) => _children.Find(child => child.gameObject.name == name);

    /// <summary>This transform or the nearest below it whose node has the name.</summary>
    public AsyncTransform? FindDescendent(string name)
    {
        // A search that found its node returned with others still queued, so the queue is emptied
        // first.
        _searchqueue.Clear();
        _searchqueue.Enqueue(this);
        while (_searchqueue.TryDequeue(out var candidate))
        {
            if (candidate.gameObject.name == name)
            {
                return candidate;
            }

            // Children go to the end of the queue, so a level is searched in full before the next:
            // a direct child is found before a grandchild of the same name.
            candidate._children.ForEach(_searchqueue.Enqueue);
        }

        return null;
    }

    public T GetComponent<T>() where T : AsyncComponent => gameObject.GetComponent<T>(addIfNotExist: false);

    public Vector2 TransformPoint(Vector2 point) => innerTrans.ToWorld(point);

    public Vector2 InverseTransformPoint(Vector2 point) => innerTrans.ToLocal(point);

    public void Rotate(float degrees) => innerTrans.LocalRotation += degrees;

    public int GetSiblingIndex() => innerTrans.SiblingIndex;

    public void SetSiblingIndex(int index) => innerTrans.SiblingIndex = index;

    public void SetAsFirstSibling() => innerTrans.MoveToFirst();

    public void SetAsLastSibling() => innerTrans.MoveToLast();

    internal override void SelfComponentValid() { }

    internal override void AddToNode() { }

    protected override void OnSetup()
    {
        transform = gameObject.gameObject!;
        // The node has to be under its parent before the dummy's values are copied, as local
        // values and the sibling index are relative to that parent.
        Place(transform, _parent?.innerTrans, prsMode);
        if (prsMode == AsyncPrsMode.Setting)
        {
            (transform.LocalPosition, transform.LocalRotation) = (_dummy!.LocalPosition, _dummy.LocalRotation);
            (transform.LocalScale, transform.SiblingIndex) = (_dummy.LocalScale, _dummy.SiblingIndex);
        }

        // The children's nodes hang on the dummy until now, so they have to leave it before it is
        // destroyed.
        foreach (var child in _children)
        {
            Place(child.innerTrans, transform, child.prsMode);
        }

        _dummy?.Destroy();
        _dummy = null;
    }

    protected override void OnDispose()
    {
        // A child that goes back to its pool lives on, so it is taken off the list here.
        while (_children.Count > 0)
        {
            var child = _children[^1];
            _children.RemoveAt(_children.Count - 1);
            child.gameObject.OnParentDispose();
        }

        _parent?._children.Remove(this);
        _dummy?.Destroy();
        (_parent, transform, _dummy) = (null, null, null);
    }

    private static Vector2 Direction(float degrees)
    {
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(degrees));
        return new Vector2(cosine, sine);
    }

    private static float AngleOf(Vector2 direction) => float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X));

    private static void Place(Node node, Node? parent, AsyncPrsMode mode)
    {
        node.SetParent(parent);
        if (mode == AsyncPrsMode.Standard)
        {
            (node.LocalPosition, node.LocalRotation, node.LocalScale) = (Vector2.Zero, 0, Vector2.One);
        }
    }

    private void ChangeParent(AsyncTransform? newParent)
    {
        if (newParent == _parent)
        {
            return;
        }

        // The node will arrive inside its template's instance, wherever that is.
        if (gameObject is { createType: AgoCreateType.AssetChild, isDone: false })
        {
            Log.Error($"Can not change the parent of {gameObject.name}, refer to comments above");
            return;
        }

        innerTrans.SetParent(newParent?.innerTrans, keepWorld: true);
        _parent?._children.Remove(this);
        _parent = newParent;
        // A new child goes to the end of the list, so GetChildren follows the order of attachment,
        // which SetSiblingIndex does not change.
        newParent?._children.Add(this);
    }
}
