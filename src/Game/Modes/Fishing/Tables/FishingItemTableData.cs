/*
 * Holds one row of the fish_item table and turns its raw columns into values that are easier to
 * use. Switch columns become booleans, lengths become centimetres, and the numbered attribute
 * columns become lists through Line. Both lists are built on first read and then reused.
 */
namespace Game.Modes.Fishing;

/// <summary>Something that can come out of the water. Chances are out of 10000.</summary>
[Table("fish_item")]
public sealed record FishingItemTableData(
    int ID, [Field("FishType")] FishingGroup Group, int Price, float Price_rate, int Quality, [Field("Icon")] string UIIcon,
    string UISpine, string Resources, string Name, string Describe, int Weight1, int Weight2, int Weight3,
    [Field("EscapeProbability")] int BreakFreeRate, [Field("EscapeTime")] float BreakFreeTime, int StruggleSwitch,
    [Field("StruggleProbability")] int BreakFreeViolentlyRate, [Field("StruggleTime")] float BreakFreeViolentlyTime,
    int LengthMin, [Field("StandardLength")] int LengthMedian, int LengthMax, int FishBait,
    string Attribute1 = "", float Attribute1_Base = 0, int Attribute1_Type = 1, string Attribute1_key = "",
    string Attribute2 = "", float Attribute2_Base = 0, int Attribute2_Type = 1, string Attribute2_key = "",
    string Attribute3 = "", float Attribute3_Base = 0, int SwimmingType = 0,
    [Field("SwimmingSpeedMin")] float SpeedMin = 0, [Field("SwimmingSpeedMax")] float SpeedMax = 0,
    [Field("AnimationSwitchingTime")] float AnimationTime = 0, [Field("SwimmingDistanceMin")] float SwimMinLength = 0,
    [Field("SwimmingRange1")] float Ymin = 0, [Field("SwimmingRange2")] float Ymax = 1, [Field("BodyRadius")] float Radius = 60)
{
    private const int PercentType = 1;

    public bool HasBreakFreeViolentlyPhase => StruggleSwitch == 1;

    public bool CanSwim => SwimmingType == 1;

    /// <summary>Whether it goes into the hold, has a length and can be a king; all else is sold on the spot.</summary>
    public bool IsFish => Group <= FishingGroup.AquaticOrganisms;

    /// <summary>
    /// A LengthMin of 1250 gives 12.5, as the divisor is a float and keeps the fraction.
    /// </summary>
    public float Shortest => LengthMin / FishingConstant.UnitsPerCentimetre;

    public float Longest => LengthMax / FishingConstant.UnitsPerCentimetre;

    /// <summary>
    /// Columns with an empty mark add nothing, so the list holds zero, one or two bonuses.
    /// </summary>
    public IReadOnlyList<FishItemAttribute> Attributes => field ??=
    [
        .. Line(Attribute1, Attribute1_Base, Attribute1_key, Attribute1_Type),
        .. Line(Attribute2, Attribute2_Base, Attribute2_key, Attribute2_Type),
    ];

    /// <summary>
    /// The third attribute has no type or key column, so it is treated as a percentage with an
    /// empty description key.
    /// </summary>
    public IReadOnlyList<FishItemAttribute> HideAttributes => field ??= Line(Attribute3, Attribute3_Base, "", PercentType);

    public static FishingItemTableData Get(int id) => Rows<FishingItemTableData>.Get(id);

    /// <summary>
    /// Type 1 is shown as a percentage and any other type as a plain number: 0.05 is formatted from
    /// 5 with a percent sign for type 1, but as 0.05 for type 2.
    /// </summary>
    private static FishItemAttribute[] Line(string mark, float number, string key, int type) =>
        mark == "" ? [] : [new(AttributeParametersMark.First(mark), number, key, type != PercentType)];
}
