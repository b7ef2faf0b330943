namespace Game.Save;

/// <summary>Lets an activity cap how much of an integer currency a source may yield.</summary>
public interface ICoinNumberMonitor
{
    /// <summary>How much of <paramref name="num"/> may be applied; with <paramref name="modifValue"/> the answer is also booked.</summary>
    long BeforeModify(int coinID, long num, MonitorOperation operation, CurrencyObtainPass pass, bool modifValue);
}
