/*
 * Wraps one saved spirit and derives its caps, prices, bonuses and status from the save, its table
 * row and the shared cost table. Composing, levelling and starring up each pass their check and
 * price to Grow, which either returns the refusal or pays and writes the new state. Nothing
 * derived is cached except prevProperties, so values read after a step are already the new ones.
 */
using static Game.Events.Holy.HolyRefusal;

namespace Game.Events.Holy;

/// <summary>One spirit: it is composed from pieces, and more pieces buy its levels and stars.</summary>
public sealed class MysticMember(RTSMystic rts, MysticBoostTable costs)
{
    public const int maxStar = 5;

    private const int ImplicitAttribute = 3;

    /// <summary>
    /// The runtime creates members only for ids that it has found in the table.
    /// </summary>
    public MysticRow Config { get; } = Rows<MysticRow>.Get(rts.Id);

    public int id => rts.Id;
    public int level => rts.Level;
    public int star => rts.Star;
    public bool composed => rts.Composed;
    /// <summary>
    /// Drops and summons add to this even before the spirit is composed; Grow takes from it.
    /// </summary>
    public int piece { get => rts.Piece; set => rts.Piece = value; }
    public int inherent => Config.inherent;

    public int maxLevel => costs.GetMaxLevel(inherent, star);
    /// <summary>
    /// The cap within the last star alone, not the sum over the stars that GetTotalLevel gives.
    /// </summary>
    public int FullStarMaxLevel => costs.GetMaxLevel(inherent, maxStar);
    public bool fullLevel => level >= maxLevel;
    public bool fullStar => star >= maxStar;
    public bool IsFullyGrown => GetStatus() is MysticStatus.FullyGrown;
    /// <summary>
    /// The level restarts at 1 with each star, so level prices, bonuses and the skill level go by
    /// this running total.
    /// </summary>
    public int accLevel => costs.GetAccumulatedLevel(inherent, star, level);
    public int skillLevel => MysticBoostTable.GetSkillLevel(accLevel);

    /// <summary>How far the levels of the present star have brought the skill's next one.</summary>
    public float skillProgress => (float)(level % MysticBoostTable.LevelsPerSkillLevel) / MysticBoostTable.LevelsPerSkillLevel;

    public int maxSkillLevel => MysticBoostTable.GetSkillLevel(costs.GetTotalLevel(inherent));

    public HolyBonus[] properties => PropertiesAt(accLevel);
    public HolyBonus[] fullStarLevelProperties => PropertiesAt(costs.GetTotalLevel(inherent));
    /// <summary>
    /// Kept out of properties, so whoever sums up the bonuses must add it separately.
    /// </summary>
    public HolyBonus implictProperty => HolyBonus.Growing(Row, ImplicitAttribute, accLevel);

    /// <summary>The bonuses before the latest level or star.</summary>
    public HolyBonus[] prevProperties { get; private set; } = [];

    /// <summary>The pieces of the step that the screens offer next: composing, a level or a star.</summary>
    public int NextPrice => GetStatus() switch
    {
        MysticStatus.NotComposed => Config.composePrice,
        MysticStatus.Growing => LevelUpPrice,
        _ => StarUpPrice,
    };

    private int LevelUpPrice => costs.GetLevelUpPrice(inherent, star, accLevel);
    /// <summary>
    /// The row of the present star holds the price of reaching the next.
    /// </summary>
    private int StarUpPrice => costs.GetStarUpPrice(inherent, star);
    private TableDatas.RowHandle Row => TableDatas.GetRow(MysticRow.Table, id);

    public string CanCompose() => composed ? AlreadyComposed : Afford(Config.composePrice);

    public string CanLevelUp() => !composed ? NotComposed : fullLevel ? FullLevel : Afford(LevelUpPrice);

    public string CanStarUp() => !composed ? NotComposed : fullStar ? FullStar : Afford(StarUpPrice);

    /// <summary>
    /// Star and level stay as the blank record has them.
    /// </summary>
    public string Compose() => Grow(CanCompose(), Config.composePrice, star, level);

    /// <summary>
    /// The check and the price are evaluated before Grow runs, so the price is that of the present
    /// level.
    /// </summary>
    public string LevelUp() => Grow(CanLevelUp(), LevelUpPrice, star, level + 1);

    /// <summary>
    /// The level returns to 1, but the total still grows: with a cap of 5, level 5 of star 0 is
    /// total 5, and level 1 of star 1 is total 6.
    /// </summary>
    public string StarUp() => Grow(CanStarUp(), StarUpPrice, star + 1, newLevel: 1);

    public bool ShowRedDot() => CanCompose() is None || CanLevelUp() is None || CanStarUp() is None;

    /// <summary>
    /// The arms are tried in order, so a spirit at its last star but below the level cap is still
    /// Growing.
    /// </summary>
    public MysticStatus GetStatus() => (composed, fullLevel, fullStar) switch
    {
        (false, _, _) => MysticStatus.NotComposed,
        (_, false, _) => MysticStatus.Growing,
        (_, _, false) => MysticStatus.FullLevel,
        _ => MysticStatus.FullyGrown,
    };

    /// <summary>A text key, or a level as it stands.</summary>
    public string GetStatusKey() => GetStatus() switch
    {
        MysticStatus.NotComposed => "秘灵系统文字key01",
        MysticStatus.Growing => "秘灵系统文字key02",
        MysticStatus.FullyGrown => "秘灵系统文字key03",
        _ => UIHelper.FormatLevel(level),
    };

    public string GetComposeTextKey() => composed ? "" : CanCompose() is None ? "秘灵系统文字key05" : "秘灵系统文字key04";

    private string Afford(int price) => piece < price ? NotEnoughPiece : None;

    private HolyBonus[] PropertiesAt(int accumulated) => [HolyBonus.Growing(Row, 1, accumulated), HolyBonus.Growing(Row, 2, accumulated)];

    private string Grow(string refusal, int price, int newStar, int newLevel)
    {
        // A refused step leaves pieces, progress and prevProperties untouched.
        if (refusal is not None)
        {
            return refusal;
        }

        // Must come before the writes, because properties is computed from the present star and
        // level.
        prevProperties = properties;
        piece -= price;
        (rts.Composed, rts.Star, rts.Level) = (true, newStar, newLevel);
        // Must follow the writes, as the hero's attributes are rebuilt from them; composing also
        // makes this spirit count for the first time.
        HolySystem.OnPropChanged();
        return None;
    }
}
