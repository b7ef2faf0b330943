using System.Globalization;

namespace Server.StarryBase;

/// <summary>A type of star: how long it can be held, whom it favours, and what attacks on it take.</summary>
public sealed class StarKind(Dictionary<string, string> row)
{
    public bool IsCommon { get; } = row["ID"] == "99";
    public int OccupyTime { get; } = int.Parse(row["OccupyTime"]);
    public string[] Constellations { get; } = row["ConstellationIDs"].Split('&');
    public float Markup { get; } = (float)Share(row["MarkupRatio"]);
    public double FightChance { get; } = Share(row["Theft_Probability"]);
    public (double Loss, double Profit) Theft { get; } = (Share(row["Theft_Loss"]), Share(row["Theft_Profit"]));
    public (double Loss, double Profit) Seize { get; } = (Share(row["Rod_Loss"]), Share(row["Rod_Profit"]));

    public static double Share(string cell) => double.Parse(cell, CultureInfo.InvariantCulture);
}
