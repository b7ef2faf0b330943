using static Game.Modes.Manor.ManorItemLogicType;

namespace Game.Modes.Manor;

/// <summary>The multiplier of a roll, and its points.</summary>
public sealed class ManorDice : SingletonObject<ManorDice>
{
    public const int AdID_Dice = 124;
    public const int Faces = 6;
    private const int LeastPoints = 2;

    /// <summary>How many dice a roll costs, and by how much it multiplies what the square pays.</summary>
    public int ODDS { get; private set; } = 1;

    /// <summary>The multiplier that the last roll was paid with.</summary>
    public int PaidOdds { get; set; } = 1;

    public static long Held => CoinProxy.GetInstance().GetNumber(GameConstants.CURRENCY_TYPE_MANOR_DICE);

    private static int[] ODDS_List => [.. BaseConfig.Ints(ManorConfig.Odds).Order()];

    private static int Max_Dice_Points => BaseConfig.Int(ManorConfig.Dice);

    private static RTSManor Period => ManorProxy.Period;

    /// <summary>A scripted first lap; then aimed at a kind of square that is overdue; else chance.</summary>
    public static int NextPoints()
    {
        var points = NewbiePoints()
            ?? Aim(WelfareLottery, Period.LastWelfareLotteryIndex, ManorConfig.LotteryInterval)
            ?? Aim(SuperDoubling, Period.LastSuperDoublingIndex, ManorConfig.DoublingInterval)
            ?? Aim(Challenge, Period.LastChallengeIndex, ManorConfig.ChallengeInterval)
            ?? Rng.Source.Next(LeastPoints, Max_Dice_Points);
        Period.TotalNumberOfDiceRolled++;
        return points;
    }

    /// <summary>Two faces that add up to the points.</summary>
    public static (int First, int Second) Split(int points)
    {
        var first = Rng.Cosmetic.Next(Math.Max(1, points - Faces), Math.Min(Faces, points - 1) + 1);
        return (first, points - first);
    }

    public void ResetODDS() => ODDS = ODDS_List[0];

    /// <summary>Steps to the next multiplier; false when too few dice are held for it, which falls back to the first.</summary>
    public bool SwitchODDS()
    {
        var next = ODDS_List.FirstOrDefault(odds => odds > ODDS, ODDS_List[0]);
        ODDS = Held >= next ? next : ODDS_List[0];
        return Held >= next;
    }

    private static int? NewbiePoints()
    {
        var profile = PlayerInfoProxy.GetInstance();
        var script = BaseConfig.Ints(ManorConfig.NewbieRolls).Where(points => points is >= LeastPoints and <= 2 * Faces).ToList();
        profile.ManorNewbieFlag |= Period.TotalNumberOfDiceRolled >= script.Count;
        return profile.ManorNewbieFlag ? null : script[Period.TotalNumberOfDiceRolled];
    }

    private static int? Aim(ManorItemLogicType kind, int lastLanding, int intervalConfig)
    {
        if (Period.TotalNumberOfDiceRolled - lastLanding < BaseConfig.Int(intervalConfig, fallback: int.MaxValue))
        {
            return null;
        }

        var ahead = ManorCellConfig.GetPath(Period.GetRolePos(), Max_Dice_Points).ToList();
        return ahead.FindIndex(LeastPoints - 1, cell => Period.ItemAt(cell)?.Kind() == kind) is >= 0 and var index ? index + 1 : null;
    }
}
