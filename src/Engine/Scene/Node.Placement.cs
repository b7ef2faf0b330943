namespace Engine;

public partial class Node
{
    private Vector2 _localPosition;
    private Vector2 _localScale = Vector2.One;
    private float _localRotation;
    private Matrix3x2 _worldMatrix;
    private bool _matrixStale = true;

    /// <summary>The place in the parent; for a widget, the offset from where the layout puts it.</summary>
    public Vector2 LocalPosition
    {
        get => _localPosition;
        set
        {
            _localPosition = value;
            InvalidateMatrix();
        }
    }

    public Vector2 LocalScale
    {
        get => _localScale;
        set
        {
            _localScale = value;
            InvalidateMatrix();
        }
    }

    /// <summary>Degrees from the x axis towards the y axis: clockwise on the canvas, anticlockwise on the field.</summary>
    public float LocalRotation
    {
        get => _localRotation;
        set
        {
            _localRotation = value;
            InvalidateMatrix();
        }
    }

    /// <summary>The opacity of the node and everything below it.</summary>
    public float Alpha { get; set; } = 1;

    public float AlphaInTree => Alpha * (Parent?.AlphaInTree ?? 1);

    /// <summary>The place in world units on the field, or in design pixels on the canvas.</summary>
    public Vector2 Position
    {
        get => WorldMatrix.Translation;
        set
        {
            SettleLayout();
            LocalPosition = (Parent?.ToLocal(value) ?? value) - LayoutPosition;
        }
    }

    /// <summary>The rotations from the top of the tree down, added up; mirrored parents play no part.</summary>
    public float Rotation
    {
        get => _localRotation + (Parent?.Rotation ?? 0);
        set => LocalRotation = value - (Parent?.Rotation ?? 0);
    }

    public Matrix3x2 WorldMatrix
    {
        get
        {
            if (OnCanvas)
            {
                SettleLayout();
            }

            return CurrentMatrix();
        }
    }

    /// <summary>Where a layout has put the node's origin in its parent.</summary>
    private protected Vector2 LayoutPosition
    {
        get;
        set
        {
            if (field == value)
            {
                return;
            }

            field = value;
            InvalidateMatrix();
        }
    }

    /// <summary>A passing offset and scale on top of the placement, so that press feedback never fights with tweens.</summary>
    private protected (Vector2 Offset, float Scale) Nudge
    {
        get;
        set
        {
            field = value;
            InvalidateMatrix();
        }
    } = (Vector2.Zero, 1);

    public void SetScale(float uniform) => LocalScale = new Vector2(uniform);

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, WorldMatrix);

    /// <summary>A world point in this node's own coordinates; zero while the node is scaled to nothing.</summary>
    public Vector2 ToLocal(Vector2 world) =>
        Matrix3x2.Invert(WorldMatrix, out var inverse) ? Vector2.Transform(world, inverse) : Vector2.Zero;

    /// <summary>Brings a pending layout up to date before a place is read.</summary>
    internal virtual void SettleLayout() => Parent?.SettleLayout();

    internal Matrix3x2 CurrentMatrix()
    {
        if (!_matrixStale)
        {
            return _worldMatrix;
        }

        var local = Matrix3x2.CreateScale(_localScale * Nudge.Scale);
        if (_localRotation != 0)
        {
            local *= Matrix3x2.CreateRotation(float.DegreesToRadians(_localRotation));
        }

        local.Translation = LayoutPosition + _localPosition + Nudge.Offset;
        _worldMatrix = Parent is null ? local : local * Parent.CurrentMatrix();
        _matrixStale = false;
        return _worldMatrix;
    }

    private void InvalidateMatrix()
    {
        if (_matrixStale)
        {
            return;
        }

        _matrixStale = true;
        foreach (var child in _children)
        {
            child.InvalidateMatrix();
        }
    }

    private void PlaceAt(Matrix3x2 world)
    {
        if (!Matrix3x2.Invert(Parent!.WorldMatrix, out var fromWorld))
        {
            return;
        }

        var local = world * fromWorld;
        var mirror = local.GetDeterminant() < 0 ? -1 : 1;
        LocalScale = new Vector2(mirror * float.Hypot(local.M11, local.M12), float.Hypot(local.M21, local.M22));
        LocalRotation = float.RadiansToDegrees(MathF.Atan2(mirror * local.M12, mirror * local.M11));
        Position = world.Translation;
    }
}
