namespace Game.Battle;

/// <summary>The named mount points of a look, at which skills aim and to which effects and summons are attached.</summary>
public sealed class DummyConfig
{
    public const string Root = "root";
    public const string Mouth = "mouse";
    public const string Head = "head";
    public const string Leg = "lag";
    public const string Center = "center";
    public const string Top = "top";
    public const string Summoner = "summoner";
    public const string FirstSummoner = "summoner_1";
    public const string SecondSummoner = "summoner_2";
    public const string Temporary = "temporary_01";
    public const string Wings = "wingemission";

    private const string CameraPrefix = "camera";

    private static readonly string[] Names =
        [Root, Mouth, Head, Leg, Center, Top, FirstSummoner, SecondSummoner, Temporary, Wings];

    // Units come and go by the thousand, and most points are only asked where they are, so each becomes a node when something mounts it.
    private readonly Node?[] _nodes = new Node?[Names.Length];
    private readonly Vector2[] _places = new Vector2[Names.Length];
    private readonly Node _look;
    private readonly int _count = 1;

    /// <summary>A thing without a box, which has only a root.</summary>
    public DummyConfig(Node thing) => _look = _nodes[0] = thing;

    /// <param name="look">The node that turns left and right.</param>
    /// <param name="box">The unit's box in the look.</param>
    /// <param name="mouth">Where it breathes or spits from.</param>
    public DummyConfig(Node look, Rect box, Vector2 mouth)
    {
        (_look, _count) = (look, Names.Length);
        Put(Center, box.Center);
        Put(Mouth, mouth);
        Put(Head, new Vector2(0, box.Y + (box.Height * 0.75f)));
        Put(Top, new Vector2(0, box.MaxY));
        Put(Leg, new Vector2(box.X, 0));
        Put(FirstSummoner, new Vector2(box.X - 1, 0.7f));
        Put(SecondSummoner, new Vector2(box.X - 1.8f, -0.7f));
        Put(Temporary, box.Center);
        Put(Wings, new Vector2(box.MaxX, box.Center.Y));
    }

    /// <summary>Whether the name is that of a point of the view rather than of a unit.</summary>
    public static bool IsOnCamera(string name) => name.Contains(CameraPrefix);

    public Node? GetDummy(string name) =>
        IndexOf(name) is var index and >= 0 ? _nodes[index] ??= Mount(index)
        : IsOnCamera(name) ? Battlefield.Level?.GetCameraDummy(name)
        : null;

    /// <summary>The place of a mount point in the world; that of the root for an unknown name.</summary>
    public Vector2 GetDummpPos(string name, bool mirror = false)
    {
        var index = IndexOf(name);
        return index < 0 && IsOnCamera(name) && Battlefield.Level is { } level
            ? level.GetCameraDummyPos(name, mirror)
            : PositionOf(Math.Max(index, 0));
    }

    /// <summary>The first summon point that nothing sits on; empty when there is none.</summary>
    public string GetUsableSummonDummyName() => IsFree(FirstSummoner) ? FirstSummoner : IsFree(SecondSummoner) ? SecondSummoner : "";

    private bool IsFree(string name) =>
        IndexOf(name) is var index and >= 0 && !_look.IsDestroyed && _nodes[index] is null or { IsDestroyed: false, Children.Count: 0 };

    private int IndexOf(string name) => Array.IndexOf(Names, name, 0, _count);

    private Vector2 PositionOf(int index) => _nodes[index]?.Position ?? _look.ToWorld(_places[index]);

    private void Put(string name, Vector2 place) => _places[IndexOf(name)] = place;

    // A look faces left, so a mount is mirrored to make "right" the way ahead for whatever sits on it.
    private Node Mount(int index)
    {
        var mount = new Node(Names[index], _look) { LocalPosition = _places[index], LocalScale = new Vector2(-1, 1) };
        mount.MoveToFirst();
        return mount;
    }
}
