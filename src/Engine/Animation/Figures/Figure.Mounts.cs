namespace Engine.Animation;

// The places on a figure to which other things keep.
public sealed partial class Figure
{
    private readonly List<(Node Node, string Mount)> _followers = [];

    public bool HasMount(string name) => Model?.TryFindMount(name, out _) ?? false;

    /// <summary>Where a mount or a bone's pivot is just now, in world units or canvas pixels; the node's place if there is none.</summary>
    public Vector2 MountPosition(string name) => Node.ToWorld(LocalMount(name, out _));

    /// <summary>A new child node that moves and turns with a mount or bone, for other art to ride on.</summary>
    public Node Follow(string mount)
    {
        var follower = new Node(mount, Node);
        _followers.Add((follower, mount));
        MoveFollowers();
        return follower;
    }

    private Vector2 LocalMount(string name, out float turn)
    {
        turn = 0;
        if (Model is null || !Model.TryFindMount(name, out var mount))
        {
            return Vector2.Zero;
        }

        EnsurePosed();
        var matrix = _matrices[mount.Bone] * DrawingToArt;
        turn = float.RadiansToDegrees(MathF.Atan2(-matrix.M21, matrix.M22)) * (Node.OnCanvas ? 1 : -1);
        return ArtToLocal(Vector2.Transform(mount.Point, matrix));
    }

    private void MoveFollowers()
    {
        _followers.RemoveAll(static follower => follower.Node.IsDestroyed);
        foreach (var (node, mount) in _followers)
        {
            node.LocalPosition = LocalMount(mount, out var turn);
            node.LocalRotation = turn;
        }
    }
}
