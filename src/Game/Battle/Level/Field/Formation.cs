namespace Game.Battle;

/// <summary>Where partners and waiting roles stand around a mark.</summary>
public static class Formation
{
    public const int PartnerSlots = 5;

    // The road is a shallow stage and the hero is wide, so the formation is flattened until every slot has its feet on it, and spread.
    private static readonly Vector2 PartnerScale = new(1.9f, 0.42f);

    // Moved forward as a whole, those behind the hero look out from behind him and none stands at the edge of the picture.
    private static readonly Vector2 PartnerShift = new(1.9f, 0);

    private static readonly Vector2[] PartnerOffset =
        [new(-0.7f, -2.28f), new(-2.42f, -1.91f), new(-3.15f, -0.58f), new(1.2f, 0.8f), new(2.2f, 2.1f)];

    // Three short rows beside the fighting one, so that all stand in the picture and nobody hides another.
    private static readonly Vector2[] RoleOffset =
    [
        new(0, 0), new(-2.3f, -1.1f), new(-3.2f, -0.3f), new(-4.2f, -1.1f), new(-5.1f, -0.3f),
        new(-6.1f, -1.1f), new(-6.7f, -0.3f), new(-4.1f, 0.6f), new(-5.9f, 0.6f),
    ];

    public static Vector2[]? Partners(LocationComp? mark) => Around(mark, PartnerOffset, PartnerScale, PartnerShift);

    /// <summary>The places of a team of several roles; the fighting one stands on the mark itself.</summary>
    public static Vector2[]? Roles(LocationComp? mark) => Around(mark, RoleOffset, Vector2.One, Vector2.Zero);

    private static Vector2[]? Around(LocationComp? mark, Vector2[] offsets, Vector2 scale, Vector2 shift) =>
        mark == null ? null : Array.ConvertAll(offsets, offset => mark.Node.WorldPosition + (offset * scale) + shift);
}
