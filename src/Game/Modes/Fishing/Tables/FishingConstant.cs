namespace Game.Modes.Fishing;

public static class FishingConstant
{
    public const int FISHING_FISH_TAG_NONE = 0;
    public const int FISHING_FISH_TAG_KING = 1;

    /// <summary>Tables and records count lengths in hundredths of a centimetre.</summary>
    public const float UnitsPerCentimetre = 100;

    // The seconds of the phases of a cast that do not depend on the catch.
    public const float TIME_ILDE_PHASE = 1.667f;
    public const float TIME_CAST_PHASE = 1.233f;
    public const float TIME_SETHOOK_PHASE = 0.433f;
    public const float TIME_CATCH_RESULT_PHASE = 0.9f;
    public const float TIME_WAIT_PHASE_MIN_VALUE = 0.7f;
    public const float TIME_WAIT_PHASE_MAX_VALUE = 3;

    private static readonly Color Fish_King_Name_Color_Top = new(1, 0.9137f, 0.5058f);
    private static readonly Color Fish_King_Name_Color_Bottom = new(1, 0.745f, 0.0549f);
    private static readonly Color Fish_King_Attribute_Color_Top = new(1, 0.5452f, 0.1058f);
    private static readonly Color Fish_King_Attribute_Color_Bottom = new(0.9019f, 0.3411f, 0.1215f);

    public static IReadOnlyList<FishingGroup> FishingBagGroups { get; } =
        [FishingGroup.SmallFish, FishingGroup.MidFish, FishingGroup.BigFish, FishingGroup.AquaticOrganisms];

    /// <summary>Writes the name of a catch: a king's in gold, any other in the given color.</summary>
    public static void SetFishName(Label label, CaughtFish fish, Color color)
    {
        label.Text = fish.Name;
        Paint(label, fish.IsKing, color, Fish_King_Name_Color_Top, Fish_King_Name_Color_Bottom);
    }

    /// <summary>Writes what a catch gives from the aquarium: a king's bonuses glow.</summary>
    public static void SetAttribute(Label label, CaughtFish fish, FishItemAttribute attribute)
    {
        label.Text = fish.Describe(attribute);
        Paint(label, fish.IsKing, Theme.ColorOf("text-up"), Fish_King_Attribute_Color_Top, Fish_King_Attribute_Color_Bottom);
    }

    private static void Paint(Label label, bool isKing, Color plain, Color top, Color bottom)
    {
        (label.Color, label.BottomColor) = isKing ? (top, bottom) : (plain, (Color?)null);
        (isKing ? label.GetOrAdd<SweepingLight>() : label.Get<SweepingLight>())?.Enabled = isKing;
    }
}
