namespace Game.Modes.Manor;

/// <summary>A chance card. Dice are counted, coins are a factor of the average output; below 0 it takes.</summary>
[Table("manor_event")]
public sealed record ManorEventTableData(int ID, int EventWeight, int RewardType, int EventAwardNum, float Base, string EventDescription)
{
    /// <summary>The multiplier raises a gain, never a loss.</summary>
    public long Amount(int averageOutput, int odds)
    {
        var amount = RewardType == GameConstants.CURRENCY_TYPE_MANOR_DICE ? EventAwardNum : Base * averageOutput;
        return (long)(amount > 0 ? amount * odds : amount);
    }
}
