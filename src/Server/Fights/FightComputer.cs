namespace Server.Fights;

/// <summary>
/// Works out a fight of two teams, whose heroes step in one after the other. The teams' power decides and luck colours it;
/// the same teams and seed always give the same report.
/// </summary>
public static class FightComputer
{
    // The replay's clock runs out here, and the defender has then held.
    private const int MostSteps = 333;

    // An even fight lasts this many steps, and more for each hero in it.
    private const int BaseSteps = 22;
    private const int StepsForEachHero = 5;

    // Power spans many powers of ten, so only its logarithm counts: tenfold power hits this much harder.
    private const double EdgeForTenfold = 1.2;
    private const double WidestGap = 6;
    private const double OddsSteepness = 16;

    /// <summary>Both teams come from <see cref="Fighters"/> or <see cref="FightRequests.Snapshot"/>.</summary>
    public static StoryReport Fight(PlayerInfo attacker, PlayerInfo defender, int seed)
    {
        var luck = new Random(seed);
        var share = 1.0 / (BaseSteps + (StepsForEachHero * (attacker.RoleIds.Count + defender.RoleIds.Count)));
        var lead = Math.Sqrt(Edge(attacker.TeamPower(), defender.TeamPower()));
        var (one, two) = (new FightSide(attacker, share * lead, luck), new FightSide(defender, share / lead, luck));
        List<FightReport> steps = [];
        while (one.Standing > 0 && two.Standing > 0 && steps.Count < MostSteps)
        {
            var step = new FightReport();
            (step.HurtType1, step.Blood1, step.BloodChange2, step.ChangeMonster2) = one.Strike(two);
            (step.HurtType2, step.Blood2, step.BloodChange1, step.ChangeMonster1) = two.Strike(one);
            steps.Add(step);
        }

        return new StoryReport
        {
            Success = two.Standing == 0,
            P1 = attacker,
            P2 = defender,
            Report = steps,
            Remain1 = one.Standing,
            Remain2 = two.Standing,
        };
    }

    /// <summary>Decides a fight that nobody will watch, with about the odds of a full one.</summary>
    public static bool Wins(double attackerPower, double defenderPower, Random luck) =>
        luck.NextDouble() < 1 / (1 + Math.Pow(Edge(attackerPower, defenderPower), -OddsSteepness));

    private static double Edge(double power, double otherPower)
    {
        var gap = Math.Clamp(Math.Log10(Math.Max(1, power) / Math.Max(1, otherPower)), -WidestGap, WidestGap);
        return Math.Pow(1 + (EdgeForTenfold * Math.Abs(gap)), Math.Sign(gap));
    }
}
