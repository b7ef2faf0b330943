namespace Game.Players;

/// <summary>
/// What the player and the server settle with each other, such as a letter's goods or the price of a union's name: each deal is booked
/// once, however often either of them hears of it. The book is saved together with what it pays, so the two are only ever lost together.
/// A deal is forgotten when it has not come up for 60 days of play.
/// </summary>
public static class DealBook
{
    private const int KeptDays = 60;

    private static KwdDictionary<string, RTSDeal> Deals => Player.GetInstance().PlayerData.Deals;

    private static int Today => TimeProxy.GetInstance().GetPlayedDays();

    /// <summary>Notes what the server is about to be asked for. The request waits until the note is on the disk.</summary>
    public static RTSDeal Open(string name)
    {
        var deal = Touch(name);
        deal.IsOpen = true;
        RTSManager.GetInstance().HoldDeedsUntilSaved();
        return deal;
    }

    public static RTSDeal? FindOpen(string name) => Deals.GetValueOrDefault(name) is { IsOpen: true } deal ? deal : null;

    /// <summary>Whether the deal has been booked.</summary>
    public static bool IsBooked(string name) => Deals.GetValueOrDefault(name) is { IsOpen: false };

    /// <summary>True once: the deal is to be booked now. The server is asked for nothing more until that is on the disk.</summary>
    public static bool TryBook(string name)
    {
        var isDue = !IsBooked(name);
        var deal = Touch(name);
        if (isDue)
        {
            deal.IsOpen = false;
            RTSManager.GetInstance().HoldDeedsUntilSaved();
        }

        return isDue;
    }

    /// <summary>The server has not done its part, and won't.</summary>
    public static void Drop(string name) => Deals.TryRemove(name);

    /// <summary>The open deals whose names begin like this.</summary>
    public static List<string> FindAllOpen(string beginning) =>
        [.. Deals.Where(deal => deal.Value.IsOpen && deal.Key.StartsWith(beginning, StringComparison.Ordinal)).Select(deal => deal.Key)];

    /// <summary>Takes over what had been booked in a save from before there was a book.</summary>
    public static void TakeOver(KwdDictionary<string, bool> booked, Func<string, string> nameOf)
    {
        foreach (var key in booked.Keys().ToList())
        {
            TryBook(nameOf(key));
            booked.Remove(key);
        }
    }

    [GameStep(GamePhase.StartUp, 11)]
    internal static void Forget()
    {
        foreach (var (name, _) in Deals.Where(deal => Today - deal.Value.Day > KeptDays).ToList())
        {
            Deals.Remove(name);
        }
    }

    private static RTSDeal Touch(string name)
    {
        if (!Deals.TryGetValue(name, out var deal))
        {
            Deals[name] = deal = new RTSDeal { IsOpen = true };
        }

        if (deal.Day != Today)
        {
            deal.Day = Today;
        }

        return deal;
    }
}
