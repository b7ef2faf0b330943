namespace Game.Social;

/// <summary>
/// Pays out what letters hold, each once: whatever the server calls received and the book of deals does not know is still owed.
/// </summary>
public static class PaidLetters
{
    /// <param name="received">The letters that the server calls received.</param>
    /// <param name="dealOf">A letter's name in the book.</param>
    /// <returns>Whether anything was still owed.</returns>
    public static bool Pay<T>(
        IEnumerable<T> received, Func<T, string> dealOf, Func<T, IEnumerable<DropResultItem>> goodsOf, CurrencyObtainPass reason)
    {
        var owed = received.Where(letter => DealBook.TryBook(dealOf(letter))).ToList();
        if (owed.Count == 0)
        {
            return false;
        }

        var goods = DropSystemHelper.MergeDropResult(new DropResult(owed.SelectMany(goodsOf)));
        UICommonTools.ShowRewards(DropSystem.GetInstance().DropByResult(goods, reason));
        return true;
    }
}
