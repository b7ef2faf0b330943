/*
 * Keeps the saved record of the player's season and applies the rules for changing it. The pack
 * can arrive through BuVip or through Grant, and both end in OnBuyVip, which marks the record and
 * adds tickets. The pack's daily gift and the daily ticket top-up share one time stamp, so either
 * one uses up the day for the other. ResetStarryData closes a season by reporting its figures and
 * then clearing them, while the tier is carried over.
 */
using static Game.Config.GameConstants;
using static Protocol.eStarryBaseResultType;

namespace Game.Modes.StarryBase;

/// <summary>What the game keeps of the starry base between visits: the season's record, the tickets, the pack and the tier.</summary>
public sealed partial class StarryBaseProxy : ArchiveStore<StarryBaseProxy, RTSStarryBaseData>
{
    private const int VipConfig = 377;
    private const int ProductConfig = 378;
    private const int VipDropID = 120809;
    private const int AnyTier = -1;

    public static string ProductID => BaseConfig.Text(ProductConfig);

    /// <summary>
    /// The pack's figures sit in one config entry and are told apart by position: 1 for shields, 2
    /// for the stealth percentage, 3 for attacks.
    /// </summary>
    public static int VipShields => BaseConfig.Int(VipConfig, 1);

    public static float VipStealthPercent => BaseConfig.Float(VipConfig, 2);

    public static int VipAttacks => BaseConfig.Int(VipConfig, 3);

    public bool IsVip => Data.Vip;

    /// <summary>A higher tier than before makes the world news.</summary>
    public int CurrentTier
    {
        // Reading can write: a stored tier of 0 is replaced by 1 and saved in the record.
        get => Data.Tier == 0 ? Data.Tier = 1 : Data.Tier;
        set
        {
            // Compared before the new value is stored. Going from 2 to 3 makes news, going from 3
            // to 2 is stored silently, and an equal value writes nothing.
            if (value > CurrentTier)
            {
                BroadcastNewsProxy.GetInstance().StarryRankStageChange(value);
            }

            if (value != Data.Tier)
            {
                Data.Tier = value;
            }
        }
    }

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    [CurrencyLimit(CURRENCY_TYPE_STARRY_BASE_STEAL_SEIZE)]
    public static int AttackLimit() => GetInstance().GetMaxCurrency();

    public int GetMaxCurrency() => CurrencyHelper.GetFreeUpperLimit(CURRENCY_TYPE_STARRY_BASE_STEAL_SEIZE) + (IsVip ? VipAttacks : 0);

    public void BuVip(Action<bool> onBought)
    {
        // Does nothing for an owner of the pack, and the callback is not called then. It hears
        // only of a completed purchase.
        if (!IsVip)
        {
            PayProxy.GetInstance().PayInReal(ProductID, () =>
            {
                OnBuyVip();
                onBought(true);
            });
        }
    }

    /// <summary>The pack's gift of the day has been taken, or came with the top-up of a login.</summary>
    public bool IsReceiveVipReward() => Data.VipRewardReceiveTime > TimeHelper.GetTimeStamp_UTC_Zero();

    public DropResult? OnReceiveVipReward()
    {
        // Null means that today's gift is already used up. Otherwise the time is noted before the
        // drop, so a second call on the same day gets nothing.
        if (IsReceiveVipReward())
        {
            return null;
        }

        Data.VipRewardReceiveTime = TimeHelper.GetTimeStamp_UTC();
        return DropSystem.GetInstance().Drop(VipDropID, CurrencyObtainPass.StarryBaseVIP);
    }

    /// <summary>How many ranks win something.</summary>
    public int GetRankRewardCount() => Rows<StarryRankReward>.All.DistinctBy(row => row.rank).Count();

    /// <summary>The prize of a room rank, in the player's tier if no other is named; -1 for none.</summary>
    public int GetDropByRank(int ranking, int tier = -1)
    {
        var wanted = tier == -1 ? CurrentTier : tier;
        var rows = Rows<StarryRankReward>.All.Where(row => row.rank == ranking).ToList();
        // A row for the exact tier comes first, and the last such row wins. Only without one does
        // the row marked -1 for any tier apply: in tier 3, a rank with rows for 3 and -1 gives the
        // row for 3, and a rank with only the -1 row gives that.
        return (rows.FindLast(row => row.RankType == wanted) ?? rows.Find(row => row.RankType == AnyTier))?.reward ?? -1;
    }

    public void TurnOffShield(bool isProtect)
    {
        // The time is noted only if a shield was really up.
        if (isProtect)
        {
            Data.PlayerData.LastTurnOffShieldTimeStamp = TimeHelper.GetTimeStamp_UTC();
        }
    }

    /// <summary>Ends the player's season; the tier stays.</summary>
    public void ResetStarryData()
    {
        // Has to come first, because it counts the thefts and seizures in the PlayerData that is
        // replaced below. Id and RoomId are left untouched here.
        SendActivityEndBI();
        (Data.Vip, Data.LastRank, Data.CurrentRank) = (false, -1, -1);
        (Data.Red, Data.FirstEnter, Data.PopUpPackageStamp) = (true, false, -1);
        (Data.PlayerData, Data.ShopData) = (new(), new RTSPVPShopData().Begin());
        Wallet.ResetValue(CURRENCY_TYPE_STARRY_BASE_STEAL_SEIZE);
        Wallet.ResetValue(CURRENCY_TYPE_STARRY_BASE_SHIELD);
    }

    protected override RTSStarryBaseData CreateData()
    {
        var data = base.CreateData();
        // A new record's shop has to be begun here, just as ResetStarryData does for the shop it
        // puts in.
        data.ShopData.Begin();
        return data;
    }

    [WareShop(PVPActivityShopType.StarryBase)]
    internal static PVPShop OpenShop() =>
        new($"{GetInstance().Data.Id}", PVPActivityShopType.StarryBase, GetInstance().Data.ShopData);

    /// <summary>
    /// While the season is unknown the pack is not held back. The check against End matters because
    /// a stored season can still say it is active after its end, until the next answer arrives.
    /// </summary>
    [SoldDuring(Acquisition.StarryBaseVip)]
    internal static long Run() => GetInstance().Season switch
    {
        null => EventRun.Always,
        { IsActive: true } season when Now < season.End => season.End,
        _ => EventRun.Over,
    };

    [Grants(Acquisition.StarryBaseVip)]
    internal static void Grant(PaymentProductInfo product) => GetInstance().OnBuyVip();

    private void OnBuyVip()
    {
        // Set before the refresh below, which sends Vip to the server with the player's model. The
        // tickets are added on top of what is there, so the buyer need not wait for the next daily
        // top-up with its higher caps.
        Data.Vip = true;
        Wallet.Gain(CURRENCY_TYPE_STARRY_BASE_STEAL_SEIZE, VipAttacks, CurrencyObtainPass.星空基地);
        Wallet.Gain(CURRENCY_TYPE_STARRY_BASE_SHIELD, VipShields, CurrencyObtainPass.星空基地);
        StarryBaseNetWorkHelper.Request_refreshSeize(GameRequest.Poll);
    }

    private void SendActivityEndBI()
    {
        var (thefts, seizes) = (Data.PlayerData.StolenDatas, Data.PlayerData.SeizeDatas);
        // Sends totals and failures for both kinds of attack suffered. A theft counts as failed
        // with either of two results, a seizure only with Battle_Fail.
        BIEventHelper.SendStarryEvent_End(
            thefts.Count(),
            thefts.Count(theft => (eStarryBaseResultType)theft.Result is DefenseTheft_Fail or Battle_Fail),
            seizes.Count(),
            seizes.Count(seize => (eStarryBaseResultType)seize.Result == Battle_Fail));
    }
}
