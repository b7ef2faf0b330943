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

    private readonly Dictionary<string, Node> _dummyPoints = [];

    public DummyConfig(Node ownerGo)
    {
        foreach (var name in Names)
        {
            if (ownerGo.Find(name) is { } point)
            {
                _dummyPoints[name] = point;
            }
        }

        _dummyPoints.TryAdd(Root, ownerGo);
    }

    public static IReadOnlyList<string> Names { get; } =
        [Root, Mouth, Head, Leg, Center, Top, FirstSummoner, SecondSummoner, Temporary, Wings];

    /// <summary>Whether the name is that of a point of the view rather than of a unit.</summary>
    public static bool IsOnCamera(string name) => name.Contains(CameraPrefix);

    public Node? GetDummy(string name) =>
        _dummyPoints.GetValueOrDefault(name) ?? (IsOnCamera(name) ? Battlefield.Level?.GetCameraDummy(name) : null);

    /// <summary>The place of a mount point in the world; that of the root for an unknown name.</summary>
    public Vector2 GetDummpPos(string name, bool mirror = false)
    {
        if (_dummyPoints.TryGetValue(name, out var point))
        {
            return point.Position;
        }

        return IsOnCamera(name) && Battlefield.Level is { } level ? level.GetCameraDummyPos(name, mirror) : _dummyPoints[Root].Position;
    }

    /// <summary>The first summon point that nothing sits on; empty when there is none.</summary>
    public string GetUsableSummonDummyName() => IsFree(FirstSummoner) ? FirstSummoner : IsFree(SecondSummoner) ? SecondSummoner : "";

    private bool IsFree(string name) => _dummyPoints.GetValueOrDefault(name) is { IsDestroyed: false, Children.Count: 0 };
}
