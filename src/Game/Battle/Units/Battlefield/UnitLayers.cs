namespace Game.Battle;

/// <summary>The layers on which skills look for units.</summary>
public static class UnitLayers
{
    /// <summary>Only the main role is on this layer; auras, triggers and the skill buttons hang on that.</summary>
    public static readonly int Player = Layers.Index("Player");
    public static readonly int Partner = Layers.Index("Partner");
    public static readonly int Enemy = Layers.Index("Enemy");
    public static readonly int Plane = Layers.Index("Plane");
    public static readonly int Building = Layers.Index("Building");
    public static readonly int Civilian = Layers.Index("Civilian");

    private static readonly int[] All = [Player, Partner, Enemy, Plane, Building, Civilian];

    /// <summary>The set of the named layers; a name that is no unit layer adds nothing.</summary>
    public static int Mask(params string[] names) => All.Where(layer => names.Contains(Layers.NameOf(layer))).Sum(layer => 1 << layer);

    public static int OfSpriteType(int spriteType) => spriteType switch
    {
        GameConstants.SPRITE_TYPE_BIOLOGY_ROLE => Player,
        GameConstants.SPRITE_TYPE_BIOLOGY_PARTNER or GameConstants.SPRITE_TYPE_BIOLOGY_ROLE_COPY => Partner,
        GameConstants.SPRITE_TYPE_BIOLOGY_PLANE => Plane,
        GameConstants.SPRITE_TYPE_BUILDING_NORMAL => Building,
        GameConstants.SPRITE_TYPE_BIOLOGY_CIVILIAN => Civilian,
        _ => Enemy,
    };
}
