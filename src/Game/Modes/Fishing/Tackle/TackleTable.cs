namespace Game.Modes.Fishing;

/// <summary>One tier of a piece of tackle; the next tier has the next id.</summary>
/// <param name="Spine">Its look on the water: the colour of a rod or line, the picture of a hook or bobber.</param>
[Table("fish_tackle")]
public sealed record TackleTable(
    int ID, [Field("FishingGearType")] TackleType GearType, int Quality, [Field("LevelMax")] int MaxLevel,
    [Field("BreakthroughTask")] int[] Tasks, [Field("BreakthroughCost")] int BreakCost, [Field("FishingGearName")] string NameKey,
    [Field("FishingGearIcon")] string Icon, int Price_Initial, int Price_Increase, float Price_Step, int GrindingID, int GrindingPrice,
    [Field("FishingGearSpine")] string Spine)
{
    public TackleTable? Next => Rows<TackleTable>.Find(ID + 1);

    public string Name => Localization.Format(NameKey);

    private FishingBonus[][] Levels => field ??=
    [
        .. Rows<FishTackleAttributeItem>.All.Where(row => row.FishingGearType == GearType && row.Quality == Quality)
            .OrderBy(row => row.Level)
            .Select(row => FishingBonus.Pair(row.Attribute01_type, row.Attribute01_num, row.Attribute02_type, row.Attribute02_num)),
    ];

    public FishingBonus[] BonusesAt(int level) => Levels[level - 1];

    public int GetUpgradePrice(int level) => Price_Initial + ((int)(level / Price_Step) * Price_Increase);

    public RewardLook LookAt(int level) => new(Name, Icon, Quality, UIHelper.FormatLevel(level));
}
