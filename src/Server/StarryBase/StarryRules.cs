using Server.Activities;
using Server.Tables;

namespace Server.StarryBase;

/// <summary>The starry base's numbers and calendar, from the game's tables.</summary>
public static class StarryRules
{
    private static readonly Dictionary<int, Dictionary<string, string>> Tiers = GameTables.ReadById("starryrankchange");
    private static readonly Dictionary<int, Dictionary<string, string>> Heroes = GameTables.ReadById("lead");
    private static readonly Dictionary<int, Dictionary<string, string>> Kinds = GameTables.ReadById("starrybase");
    private static readonly Dictionary<string, string> Calendar = GameTables.Read("starry_season")[0];

    public static int MaxStealTimes { get; } = BaseConfig.Whole(372);
    public static int ShieldSeconds { get; } = BaseConfig.Whole(373);
    public static int LeastHoldSeconds { get; } = BaseConfig.Whole(374);
    public static int RoomCapacity { get; } = BaseConfig.Whole(379);

    /// <summary>What a thief who was caught and has won the fight gains of the star's yield.</summary>
    public static double FoughtTheftProfit { get; } = BaseConfig.Number(373, 3);

    /// <summary>How much less often a thief with the season's pack is caught.</summary>
    public static double VipStealth { get; } = BaseConfig.Number(377, 2) / 100;

    public static Dictionary<int, StarKind> Stars { get; } =
        GameTables.Read("starry_star").ToDictionary(star => int.Parse(star["ID"]), star => new StarKind(Kinds[int.Parse(star["Type"])]));

    public static SeizeOpeningData SeasonAt(long now)
    {
        var latest = Season(EventCalendar.RecurrenceOf(Calendar).RunAt(now) + 1, now);
        return latest.End > now ? latest : Season(latest.ConfigId + 1, now);
    }

    public static SeizeOpeningData Season(int id, long now)
    {
        var start = EventCalendar.RecurrenceOf(Calendar).StartOf(id - 1);
        var end = start + (long.Parse(Calendar["PlayHours"]) * Duration.Hour);
        return new SeizeOpeningData(id, start, end, start <= now && now < end);
    }

    public static int HourlyRate(StarKind star, StarryBasePlayerInfoModel holder)
    {
        var favoured = holder.RoleDatas_protect.Count(hero => star.Constellations.Contains(Heroes[(int)hero.ItemId]["Constellation"]));
        return (int)(int.Parse(Tiers[holder.Tier][star.IsCommon ? "BaseStar" : "SpecialStar"]) * (1 + (favoured * star.Markup)));
    }

    /// <summary>How many free stars the robots of a tier compare, and how often they look in beside those of a skill of 1.</summary>
    public static int RivalSkill(int tier) => int.Parse(Tiers[tier]["RivalSkill"]);

    public static int TierAfter(StarryBasePlayerInfoModel entry)
    {
        var tier = Tiers[entry.Tier];
        var (up, keep) = (int.Parse(tier["StarryRankUp"]), int.Parse(tier["StarryRankKeep"]));
        return Math.Clamp(entry.Tier + (entry.Rank <= up ? 1 : entry.Rank > up + keep ? -1 : 0), 1, Tiers.Count);
    }
}
