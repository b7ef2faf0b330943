namespace Game.Social;

/// <summary>
/// Pays out what letters hold, each once. The note is saved together with the goods, so the two are only ever lost together: whatever the
/// server calls received and the note does not know is still owed.
/// </summary>
public static class PaidLetters
{
    /// <param name="paid">The saved note, by letter id.</param>
    /// <returns>Whether anything was still owed.</returns>
    public static bool Pay<T>(
        KwdDictionary<string, bool> paid,
        IEnumerable<T> received,
        Func<T, string> idOf,
        Func<T, IEnumerable<DropResultItem>> goodsOf,
        CurrencyObtainPass reason)
    {
        var owed = received.Where(letter => !paid.ContainsKey(idOf(letter))).ToList();
        if (owed.Count == 0)
        {
            return false;
        }

        owed.ForEach(letter => paid[idOf(letter)] = true);
        var goods = DropSystemHelper.MergeDropResult(new DropResult(owed.SelectMany(goodsOf)));
        DropSystem.GetInstance().DropByResult(goods, reason);
        UICommonTools.ShowRewards(goods);
        return true;
    }
}
