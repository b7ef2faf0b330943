namespace Game.Meta;

/// <summary>The ways into an activity's level: tickets, diamonds and videos.</summary>
public sealed partial class ActivitySystem
{
    private const CurrencyObtainPass LevelReason = CurrencyObtainPass.活动_战斗;

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    /// <summary>What the next entry costs without a ticket. The price starts over at night.</summary>
    public static int GetTicketPrice(ActivityBundle bundle) =>
        ActivityConfig.TICKET_COST + (bundle.activityData.buyTicketCount * ActivityConfig.TICKET_RISE_COST);

    public int GetTicketId(ActivityBundle bundle)
    {
        var levelType = bundle.activityInfo.correspondId;
        if (CellParser.TryParse(TableDatas.GetLevelTypeData(levelType, "TicketID"), out int ticket))
        {
            return ticket;
        }

        DebugLog.Error($"GetTicketId Error {levelType}");
        return GameConstants.CURRENCY_TYPE_KEY_01_IN_ACTIVITY;
    }

    public bool HasTicket(ActivityBundle bundle) => Wallet.GetKeyCount(GetTicketId(bundle)) > 0;

    /// <summary>Pays one entry with diamonds.</summary>
    public bool BuyTicket(ActivityBundle bundle)
    {
        if (!Wallet.TrySpend(GameConstants.CURRENCY_TYPE_DIAMOND, GetTicketPrice(bundle), LevelReason))
        {
            return false;
        }

        bundle.activityData.buyTicketCount++;
        Data.SetDirty();
        return true;
    }

    /// <summary>A number of the offer that brings more of a currency.</summary>
    public int GetAdvertInfo(int currencyId, string column)
    {
        if (CellParser.TryParse(TableDatas.GetData("currency", currencyId, column), out int value))
        {
            return value;
        }

        DebugLog.Error($"GetAdvertId Error {currencyId} {column}");
        return 0;
    }

    public void SendToBI_OpenPanel(string activityId) => SendToBI(("activity_id", activityId));

    public void SendToBI_EnterBattle(int levelMode, int ticketCount) =>
        SendToBI(("activity_lv", $"{levelMode}"), ("activity_key", $"{ticketCount}"));

    private static void SendToBI(params (string Name, object? Value)[] fields) => BIEventHelper.SendEvent("Activity", fields);
}
