/// <summary>One way to get more of something: a feature to jump to, a video to watch, or just a word of advice.</summary>
[Table("level_defeat")]
public sealed record LackAdvice(int ID, string SystemOpen, string Jump, int CurrencyID, string DescribeKey, string DefeatIcon)
{
    public bool HasJump => Jump is not ("" or "-1");

    public bool HasVideo => CurrencyID > 0;

    public bool IsOffered => (SystemOpen is "" or "-1" || SystemManagement.IsSystemOpen(SystemOpen))
        && (!HasVideo || LackOffers.GetInstance().CanWatchToday?.Invoke(CurrencyHelper.GetCurrencyAdID(CurrencyID)) == true);
}
