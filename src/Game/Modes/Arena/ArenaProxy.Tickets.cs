using static Game.Config.GameConstants;

namespace Game.Modes.Arena;

// What a fight costs, and the pass points that it earns.
public sealed partial class ArenaProxy
{
    public const int Ticket = CURRENCY_TYPE_ARENA_CHALLENGE_COUPON;

    private const int TicketConfig = 416;
    private const int PassPointConfig = 444;

    /// <summary>How many tickets the shop sells in a day.</summary>
    private static int MaxChallengeTimes => BaseConfig.Int(TicketConfig, 3);

    /// <summary>There is a ticket to fight with.</summary>
    public static bool ShowChallengeRedPoint() => CoinProxy.GetInstance().GetNumber(Ticket) > 0;

    public int GetChallengeTimesDiffMax() => Math.Max(0, MaxChallengeTimes - Data.ChallengeTimes);

    public bool IsChallengeTimesMax() => Data.ChallengeTimes >= MaxChallengeTimes;

    /// <summary>There is a ticket, or at least one to be bought.</summary>
    public bool IsChallengeEnable() => !IsChallengeTimesMax() || ShowChallengeRedPoint();

    public void AddChallengeTimes(int count) => Data.ChallengeTimes = Math.Min(MaxChallengeTimes, Data.ChallengeTimes + count);

    public void OfferTickets()
    {
        // To the bulk offer a limit of 0 would mean none.
        if (IsChallengeTimesMax())
        {
            UICommonTools.ShowTips("竞技场挑战卷限制");
            return;
        }

        var (currency, price) = (BaseConfig.Int(TicketConfig), BaseConfig.Int(TicketConfig, 2));
        var offer = new UIBuyInBulkModel(currency, price, Ticket, GetChallengeTimesDiffMax(), "", CurrencyObtainPass.PVP)
        {
            onPurchasedCallback = (isPaid, count, _) => AddChallengeTimes(isPaid ? count : 0),
        };
        UIManager.GetInstance().Open<UIBuyInBulkView>(offer);
    }

    public static long GetPassPoint() => CoinProxy.GetInstance().GetNumber(CURRENTY_TYPE_AREAN_PASS_POINT);

    public static void ResetPassPoint() => CoinProxy.GetInstance().ResetValue(CURRENTY_TYPE_AREAN_PASS_POINT);

    /// <summary>Only the first fights of a day earn pass points.</summary>
    public bool CheckAddPassTimes() => Data.PassPointTimes < BaseConfig.Int(PassPointConfig, 2);

    /// <summary>Tells how many the fight has earned.</summary>
    public static int AddPassPoint(bool won)
    {
        var points = BaseConfig.Int(PassPointConfig, won ? 3 : 4);
        CoinProxy.GetInstance().Gain(CURRENTY_TYPE_AREAN_PASS_POINT, points, CurrencyObtainPass.PVP);
        MSG_ARENA_CHANGEPASSPOINT.Post(GetPassPoint());
        return points;
    }
}
