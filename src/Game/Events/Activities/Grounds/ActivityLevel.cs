/*
 * Handles entry to an activity's level and the rewards for its points, on top of the bundle's
 * saved run and the player's wallet. Both ways in check that there is a level, take the payment
 * and then go through Enter, which moves the player into the level. Changes to the run are
 * followed by SetDirty on the calendar's data, which any new change here needs as well.
 */
namespace Game.Events.Activities;

/// <summary>The level of an activity: its tickets, the ways in, and the rewards for its points.</summary>
public sealed class ActivityLevel(ActivityBundle bundle)
{
    private const CurrencyObtainPass Reason = CurrencyObtainPass.活动_战斗;

    /// <summary>0 for an activity without a level.</summary>
    public int StartLevel => LevelTypeCell("StartLevel");

    /// <summary>
    /// A missing row or a cell of 0 falls back to the common activity ticket.
    /// </summary>
    public int TicketId => LevelTypeCell("TicketID") is > 0 and var id ? id : GameConstants.CURRENCY_TYPE_KEY_01_IN_ACTIVITY;

    public int Tickets => Wallet.GetKeyCount(TicketId);

    /// <summary>
    /// Grows with each entry bought in this run: with a base of 50 and a rise of 10, the third
    /// costs 50 + 2 * 10 = 70.
    /// </summary>
    public int EntryPrice => ActivityConfig.TICKET_COST + (Run.buyTicketCount * ActivityConfig.TICKET_RISE_COST);

    public int AdvertId => TableDatas.GetRow("currency", TicketId).Int("Advert_ID");

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    private ActivityData Run => bundle.activityData;

    /// <summary>
    /// The order matters: the level is checked before the ticket is spent, and Enter runs only
    /// after the payment succeeds.
    /// </summary>
    public bool EnterWithTicket() => StartLevel > 0 && Wallet.TrySpend(TicketId, 1, Reason) && Enter();

    public bool EnterWithDiamonds()
    {
        if (StartLevel <= 0 || !Wallet.TrySpend(GameConstants.CURRENCY_TYPE_DIAMOND, EntryPrice, Reason))
        {
            return false;
        }

        // Raised after paying, since EntryPrice depends on it; this entry costs the old price and
        // the next one more.
        Run.buyTicketCount++;
        ActivitySystem.GetInstance().Data.SetDirty();
        return Enter();
    }

    public void GrantAdvertTickets() => Wallet.Gain(TicketId, TableDatas.GetRow("currency", TicketId).Int("Advert_Quantity"), Reason);

    public bool IsClaimed(BonusInfo bonus) => Run.buyBonusCount[bonus.number] > 0;

    /// <summary>Grants every points reward that is reached and unclaimed.</summary>
    public DropResult ClaimReached()
    {
        // The list is fixed before the loop raises the counts, because IsClaimed reads those same
        // counts and would then exclude these rewards.
        var due = BonusInfo.Of(bundle.activityInfo.Id).FindAll(bonus => bonus.IsReached && !IsClaimed(bonus));
        foreach (var bonus in due)
        {
            Run.buyBonusCount[bonus.number]++;
            ActivitySystem.GetInstance().Data.SetDirty();
            BIEventHelper.SendEvent("Activity", ("activity_points", $"{Wallet.GetNumber(bonus.creditId)}"));
        }

        return DropSystemHelper.DropGroup(due.SelectMany(bonus => bonus.rewardIds), Reason);
    }

    private int LevelTypeCell(string column) =>
        bundle.activityInfo.correspondId > 0 && TableDatas.TryGetRow("level_type", bundle.activityInfo.correspondId, out var row)
            ? row.Int(column) : 0;

    private bool Enter()
    {
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        // Set before the level is requested, as the settlement reads it to know which activity to
        // return to.
        ActivitySystem.GetInstance().curActivityBundle = bundle;
        MSG_LEVEL_GOTO_EPISODE_SINGLE.Post(StartLevel);
        BIEventHelper.SendEvent("Activity", ("activity_lv", $"{Run.levelMode}"), ("activity_key", $"{Tickets}"));
        return true;
    }
}
