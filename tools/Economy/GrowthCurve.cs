namespace Economy;

/// <summary>How the value and the price of one attribute's levels rise.</summary>
/// <param name="Attribute">The attribute id.</param>
/// <param name="Levels">The length of its table.</param>
/// <param name="Growth">What each level is worth at the start.</param>
/// <param name="GrowthRatio">The factor by which every level gains worth with each new one.</param>
/// <param name="FirstPrice">The price of level 2.</param>
/// <param name="PriceRatio">The factor on the price per level, on top of an even rise.</param>
/// <param name="ConfigID">The "baseconfig" row that carries the attribute on beyond its table; 0 when it ends there.</param>
public sealed record GrowthCurve(
    int Attribute, int Levels, double Growth, double GrowthRatio, double FirstPrice, double PriceRatio, int ConfigID = 0)
{
    private const double EvenRise = 0.12;

    public double GrowthAt(int level) => Growth * Math.Pow(GrowthRatio, level - 1);

    public double PriceAt(int level) => Math.Round(FirstPrice * (1 + EvenRise * (level - 1)) * Math.Pow(PriceRatio, level - 1));
}
