using System.Globalization;
using Server.Tables;

namespace Server.Lord;

/// <summary>The numbers of the lord feature; times are in seconds.</summary>
public static class LordRules
{
    public const int Gold = 1000;
    public const int Diamonds = 1001;
    public const int MostSlaves = 5;
    public const int Protection = 8 * Duration.Hour;

    private static readonly Dictionary<string, double> GoldPerMinute = GameTables.Read("level")
        .Join(GameTables.Read("drop"), level => level["DropID"], drop => drop["ID"], (level, drop) => (Level: level["ID"], Drop: drop))
        .ToDictionary(pair => pair.Level, pair => Number(pair.Drop["Gold"]) * Math.Pow(10, Number(pair.Drop["Gold_power"])));

    public static int HelpOffer { get; } = BaseConfig.Whole(431, 2);

    public static int LoveForRescue { get; } = BaseConfig.Whole(445);

    /// <summary>One more slave for each main level that a lord has left behind.</summary>
    public static int Places(int stageId) => Enumerable.Range(1, MostSlaves).Count(place => BaseConfig.Whole(429, place) < stageId);

    /// <summary>A lord's share of what idling on a main level brings in that time.</summary>
    public static double Tribute(int stageId, double seconds) =>
        GoldPerMinute.GetValueOrDefault($"{stageId}") * seconds / 60 * BaseConfig.Number(420, 2);

    /// <summary>The most that a lord takes at once: some hours of their own idle gold.</summary>
    public static double LargestTribute(int lordStageId) =>
        GoldPerMinute.GetValueOrDefault($"{lordStageId}") * BaseConfig.Number(451);

    private static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}
