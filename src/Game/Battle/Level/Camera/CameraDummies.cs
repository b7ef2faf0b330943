namespace Game.Battle;

/// <summary>Named points that travel with the camera, at which skills and effects aim.</summary>
public sealed class CameraDummies
{
    private const int RandomSteps = 10;

    // In canvas pixels: "up" points lie in the sky, "down" points on the near and the far lane.
    private static readonly (string Name, float X, float Y)[] Places =
    [
        ("camera_center", 540, 500),
        ("camera_leftup_min", 0, 500), ("camera_leftup_max", 0, 200), ("camera_leftdown_min", 0, 1126), ("camera_leftdown_max", 0, 1040),
        ("camera_rightup_min", 1080, 500), ("camera_rightup_max", 1080, 200),
        ("camera_rightdown_min", 1080, 1126), ("camera_rightdown_max", 1080, 1040),
        ("camera_centerdown_1", 270, 1040), ("camera_centerdown_2", 540, 1040), ("camera_centerdown_3", 810, 1040),
        ("camera_centerdown_4", 270, 1126), ("camera_centerdown_5", 540, 1126), ("camera_centerdown_6", 810, 1126),
        ("camera_street", 0, StreetLayout.FloorLine), ("camera_street_right", 1080, StreetLayout.FloorLine),
    ];

    private readonly Node _root;

    public CameraDummies(Node camera)
    {
        _root = new Node("Dummies", camera);
        foreach (var (name, x, y) in Places)
        {
            _ = new Node(name, _root) { LocalPosition = StreetLayout.FromCanvas(x, y) };
        }
    }

    public Node? Find(string name)
    {
        // The points keep their height above the road, wherever a taller window has put the camera.
        _root.Position = _root.Position with { Y = 0 };
        return _root.Find(name);
    }

    /// <summary>Where a point lies; "camera_leftup" and "camera_leftdown" are picked at random along their edge.</summary>
    public Vector2 PositionOf(string name, bool mirror) => name switch
    {
        "camera_leftup" => Along(mirror ? "camera_rightup" : name),
        "camera_leftdown" => Along(mirror ? "camera_rightdown" : name),
        "camera_street" when mirror => PositionOf("camera_street_right", false),
        _ => Find(name)?.Position ?? Vector2.Zero,
    };

    private Vector2 Along(string edge) => Vector2.Lerp(
        PositionOf(edge + "_min", false), PositionOf(edge + "_max", false), Rng.Range(0, RandomSteps + 1) / (float)RandomSteps);
}
