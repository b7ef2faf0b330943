namespace Game.Events.Fair;

/// <summary>The current run's pass, whose progress is the run's level.</summary>
public static class ActivityThemePassSystem
{
    public static ActivityThemeBattlePass Pass => Rows<ActivityThemeBattlePass>.Get(Run.BattlePassID);

    public static bool IsVip => Run.PassData.IsVip;

    private static RTSActivityThemeItemData Run => ActivityThemeProxy.Run;

    /// <summary>The rungs of one stage, or of all. A rung is a level, with one reward in each track.</summary>
    public static PassLadder LadderOf(int? stageID = null)
    {
        var levels = Rows<ATPassRewardItem>.All
            .Where(reward => reward.PassPointId == Run.BattlePassID && reward.StageID == (stageID ?? reward.StageID))
            .ToLookup(reward => reward.AwardLevel);
        ATPassRewardItem RewardOf(int levelID, bool isVip) => levels[levelID].First(reward => reward.IsVip == isVip);
        PassTrack Track(string titleKey, KwdDictionary<int, bool> claims, bool isVip) => new(
            titleKey,
            levelID => claims.GetValueOrDefault(RewardOf(levelID, isVip).Id),
            levelID => claims[RewardOf(levelID, isVip).Id] = true);

        var steps = from rung in levels
                    let number = LevelCatalogue.Find(rung.Key)?.levelHeadlineID ?? int.MaxValue
                    select new PassStep(rung.Key, number, number, [RewardOf(rung.Key, false).Prize, RewardOf(rung.Key, true).Prize]);
        var paid = Track("周期活动通行证标题2", Run.PassData.VipRewards, isVip: true) with { IsOwned = IsVip };
        var free = Track("周期活动通行证标题1", Run.PassData.FreeRewards, isVip: false);
        return new PassLadder([.. steps], [free, paid], Run.GetLevelNumber(), CurrencyObtainPass.周期活动Pass);
    }

    public static bool GetPassRedpoint() => LadderOf().HasClaimable;

    public static void OnGetVip()
    {
        var product = Pass.AppleShopId;
        PayProxy.GetInstance().PayInReal(product, () => OnGetVipSuccess(product));
    }

    [SoldDuring(Acquisition.ThemePass), SoldDuring(Acquisition.ThemeRisingStarPackage)]
    private static long CurrentRun() => ActivityThemeSystem.IsPlayable ? Run.ThemeID : SalePeriods.Over;

    [Grants(Acquisition.ThemePass)]
    private static void Deliver(PaymentProductInfo product) => OnGetVipSuccess(product.Key);

    private static void OnGetVipSuccess(string paymentId)
    {
        if (Run.ThemeID < 1 || Run.PassData.IsVip)
        {
            Log.Error("buy vip IsVip !!");
            return;
        }

        Run.PassData.IsVip = true;
        MSG_ACTIVITY_THEME_PASS_GET_VIP.Post();
        ThemeSpending.BookProduct(paymentId, BIEventEnum.eActivityThemeCommonEventType.BuyPassSuccessed);
    }
}
