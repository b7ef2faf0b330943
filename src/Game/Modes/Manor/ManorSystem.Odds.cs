namespace Game.Modes.Manor;

/// <content>The multiplier of a roll: how many dice it costs, and by how much it raises what the square pays.</content>
public sealed partial class ManorSystem
{
    public static int Max_Dice_Points => BaseConfig.Int(ManorConfig.Dice);

    public int ODDS { get; set; } = 1;

    private static int[] ODDS_List => [.. BaseConfig.Ints(ManorConfig.Odds).Order()];

    public int GetNextODDS() => ODDS_List.FirstOrDefault(odds => odds > ODDS, ODDS_List[0]);

    public void ResetODDS() => ODDS = ODDS_List[0];

    /// <summary>Steps to the next multiplier; false when too few dice are held for it, which falls back to the first.</summary>
    public bool SwitchODDS()
    {
        var (next, held) = (GetNextODDS(), ManorPurse.Dice);
        ODDS = held >= next ? next : ODDS_List[0];
        return held >= next;
    }

    public void PayForMove()
    {
        Period.PaidOdds = ODDS;
        ManorPurse.Pay(GameConstants.CURRENCY_TYPE_MANOR_DICE, -ODDS);
        MSG_MANOR_CONSUME_DICE_COUNT.Post(ODDS);
        BIEventHelper.SendManorRollDiceEvent();
    }
}
