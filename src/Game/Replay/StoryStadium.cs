/*
 * Builds the scenery and three sprite layers under one Root node, and works out where the fighters
 * stand. StorySystem makes a stadium for each replay, calls Roar when a hero is replaced, and
 * destroys Root on release. The place methods are static, so a unit can ask for the opposite
 * side's spot without holding a stadium.
 */
namespace Game.Replay;

/// <summary>The toy stadium in which fights are replayed, and the places in it. Places are given for the left side and mirrored.</summary>
public sealed class StoryStadium
{
    private const int Land = 1;
    private const float Top = 420;
    private const float Middle = StreetLayout.CanvasWidth / 2;
    private const float RoleX = 285;
    private const float RoleY = 1040;
    private const float PartnerX = 70;
    private const float PartnerGap = 88;
    private const float PartnerY = 1098;
    private const float PartnerStagger = 22;
    private const float CrowdHop = 0.2f;

    private readonly Node _crowd;

    public StoryStadium()
    {
        StreetScenery.Build(Root, Rows<LandLook>.Get(Land));
        AddLayer("arena-stands", 1);
        _crowd = AddLayer("arena-crowd", 2);
        AddLayer("arena-ring", 3);
        var rest = _crowd.LocalPosition.Y;
        // The hop is added after the conversion from canvas, so it is in the node's own units.
        // Yoyo brings the crowd back down, 0.3 s each way.
        _crowd.TweenLocalY(rest + CrowdHop, 0.3f).WithEase(Ease.OutQuad).WithLoops(Tween.Forever, LoopKind.Yoyo);
    }

    public Node Root { get; } = new("Street3_Day5_PVP");

    public static Vector2 RolePlace(bool isLeft) => Place(RoleX, RoleY, isLeft);

    /// <summary>
    /// Left slots 0, 1 and 2 stand at canvas (70, 1098), (158, 1120) and (246, 1098), as odd slots
    /// are shifted by 22. On the right, x is taken off the canvas width.
    /// </summary>
    public static Vector2 PartnerPlace(int slot, bool isLeft) =>
        Place(PartnerX + (slot * PartnerGap), PartnerY + (slot % 2 * PartnerStagger), isLeft);

    public void Roar()
    {
        EffectManager.GetInstance().AddToWorld("confetti", StreetLayout.FromCanvas(Middle, Top + 120));
        CameraControl.GetInstance().Shake(0.3f, 16);
    }

    private static Vector2 Place(float x, float y, bool isLeft) => StreetLayout.FromCanvas(isLeft ? x : StreetLayout.CanvasWidth - x, y);

    private Node AddLayer(string sprite, int order)
    {
        var layer = new Node(sprite, Root) { LocalPosition = StreetLayout.FromCanvas(Middle, Top) };
        // The layers share one place and pivot; the order puts the crowd between stands and ring.
        layer.Add(new SpriteRenderer(sprite) { Pivot = new Vector2(0.5f, 0), SortingLayer = StreetScenery.LayerName, Order = order });
        return layer;
    }
}
