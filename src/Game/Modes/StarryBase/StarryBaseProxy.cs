using static Game.Config.GameConstants;

namespace Game.Modes.StarryBase;

/// <summary>What the game keeps of the starry base between visits: the season's record, the tickets, the pack and the tier.</summary>
public sealed class StarryBaseProxy : ArchiveStore<StarryBaseProxy, RTSStarryBaseData>
{
    public const string ProductID = "starry_vip";

    private const int VipConfig = 377;

    public static int VipShields => BaseConfig.Int(VipConfig, 1);

    public static float VipStealthPercent => BaseConfig.Float(VipConfig, 2);

    public static int VipAttacks => BaseConfig.Int(VipConfig, 3);

    public int CurrentTier => Math.Max(1, Data.Tier);

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    public int GetMaxCurrency() => CurrencyHelper.GetFreeUpperLimit(CURRENCY_TYPE_STARRY_BASE_STEAL_SEIZE) + (Data.Vip ? VipAttacks : 0);

    /// <summary>Fills both kinds of ticket up to their caps, once in a UTC day.</summary>
    public void TopUp()
    {
        if (Data.VipRewardReceiveTime >= TimeHelper.GetTimeStamp_UTC_Zero() && !WrongClock.HoldsUp(Data.VipRewardReceiveTime))
        {
            return;
        }

        Data.VipRewardReceiveTime = TimeHelper.GetTimeStamp_UTC();
        Fill(CURRENCY_TYPE_STARRY_BASE_STEAL_SEIZE, GetMaxCurrency());
        var shields = CurrencyHelper.GetFreeUpperLimit(CURRENCY_TYPE_STARRY_BASE_SHIELD) + (Data.Vip ? VipShields : 0);
        Fill(CURRENCY_TYPE_STARRY_BASE_SHIELD, shields);
    }

    public void BuVip(Action onBought)
    {
        if (!Data.Vip)
        {
            PayProxy.GetInstance().PayInReal(ProductID, () =>
            {
                OnBuyVip();
                onBought();
            });
        }
    }

    /// <summary>Pays what the room says was earned and has not been paid, so that a lost reply loses nothing and none pays twice.</summary>
    public void TakeEntry(RoomData room, StarryBasePlayerInfoModel own)
    {
        if (Data.RoomId != room.Id)
        {
            (Data.RoomId, Data.PlayerData.Score) = (room.Id, 0);
        }

        SetTier(own.Tier);
        NoteRank(own.Rank);
        if (own.Score - Data.PlayerData.Score is > 0 and var due)
        {
            Data.PlayerData.Score = own.Score;
            Wallet.Gain(CURRENCY_TYPE_STARRY_BASE_GOLD, due, CurrencyObtainPass.星空基地);
        }
    }

    public void NoteRank(int rank)
    {
        if (Data.CurrentRank != rank)
        {
            (Data.LastRank, Data.CurrentRank) = (Data.CurrentRank, rank);
        }
    }

    public void SetTier(int tier)
    {
        if (tier > CurrentTier)
        {
            BroadcastNewsProxy.GetInstance().StarryRankStageChange(tier);
            PlayerInfoProxy.GetInstance().StarryBaseTopTier = Math.Max(tier, PlayerInfoProxy.GetInstance().StarryBaseTopTier);
        }

        if (tier != Data.Tier)
        {
            Data.Tier = tier;
        }
    }

    /// <summary>Begins the record of a season; the tier stays, and so do the tickets, which may have been paid for.</summary>
    public void ResetStarryData(int season)
    {
        (Data.Id, Data.RoomId, Data.LastRank, Data.CurrentRank) = (season, "", -1, -1);
        (Data.Vip, Data.Red, Data.FirstEnter, Data.AlreadyDisplayedRandomView) = (false, true, false, false);
        (Data.PlayerData, Data.ShopData, Data.PopUpPackageStamp) = (new(), new(), -1);
    }

    [WareShop(PVPActivityShopType.StarryBase)]
    internal static PVPShop OpenShop() =>
        new($"{GetInstance().Data.Id}", PVPActivityShopType.StarryBase, GetInstance().Data.ShopData);

    [Grants(Acquisition.StarryBaseVip)]
    internal static void Grant(PaymentProductInfo product) => GetInstance().OnBuyVip();

    private static void Fill(int currency, int cap)
    {
        if (cap - Wallet.GetNumber(currency) is > 0 and var missing)
        {
            Wallet.Gain(currency, missing, CurrencyObtainPass.星空基地);
        }
    }

    private void OnBuyVip()
    {
        Data.Vip = true;
        Wallet.Gain(CURRENCY_TYPE_STARRY_BASE_STEAL_SEIZE, VipAttacks, CurrencyObtainPass.StarryBaseVIP);
        Wallet.Gain(CURRENCY_TYPE_STARRY_BASE_SHIELD, VipShields, CurrencyObtainPass.StarryBaseVIP);
    }
}
