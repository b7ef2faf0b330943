namespace Server.Fights;

/// <summary>One team in a fight. Its health is 1, shared among the heroes by their power.</summary>
/// <param name="team">Who fights.</param>
/// <param name="force">The share of the other team's health that an average blow takes.</param>
/// <param name="luck">The dice of the whole fight.</param>
internal sealed class FightSide(PlayerInfo team, double force, Random luck)
{
    private const string Attack = "101";
    private const string CriticalRate = "104";
    private const string Dodge = "109";
    private const double LeastCriticalRate = 0.15;
    private const double MostCriticalRate = 0.5;
    private const double LeastDodge = 0.06;
    private const double MostDodge = 0.25;
    private const double CriticalFactor = 2;
    private const double Scatter = 0.2;
    private const double AttacksInABlow = 4;

    private readonly double[] _health = [.. team.RoleInfo.Select(hero => hero.FightData.Plain() / team.TeamPower())];

    public int Standing { get; private set; } = team.RoleInfo.Count;

    public (int HurtType, FightData? Damage, double Loss, bool Falls) Strike(FightSide target)
    {
        var dodge = Math.Clamp(target.Attribute(Dodge), LeastDodge, MostDodge);
        if (Standing == 0 || luck.NextDouble() < dodge)
        {
            return (FightReport.Miss, null, 0, false);
        }

        var criticalRate = Math.Clamp(Attribute(CriticalRate), LeastCriticalRate, MostCriticalRate);
        var isCritical = luck.NextDouble() < criticalRate;
        var roll = (isCritical ? CriticalFactor : 1) * (1 + (Scatter * ((2 * luck.NextDouble()) - 1)));

        // Both rates are already part of the power, so here they only change how the blows fall, not their sum.
        var average = (1 - dodge) * (1 + (criticalRate * (CriticalFactor - 1)));
        var (loss, falls) = target.Suffer(force * roll / average);
        return (isCritical ? FightReport.Critical : 0, (Math.Max(1, Attribute(Attack)) * AttacksInABlow * roll).Big(), loss, falls);
    }

    private double Attribute(string id) => team.Property.GetValueOrDefault(id).Plain();

    private (double Loss, bool Falls) Suffer(double blow)
    {
        ref var health = ref _health[^Standing];
        var loss = Math.Min(blow, health);
        health -= loss;
        if (health > 0)
        {
            return (loss, false);
        }

        Standing--;
        return (loss, true);
    }
}
