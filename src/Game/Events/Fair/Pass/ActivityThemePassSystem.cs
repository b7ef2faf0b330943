/*
 * Turns a run's saved claims and the reward table into a PassLadder, and sells the paid track. A
 * ladder is built afresh at each request: RungsOf makes the steps, and TrackOf ties the two tracks
 * to the claim dictionaries of the run, so claiming through a ladder writes straight into the
 * run's data. Track 0 is free and track 1 paid, both in the tracks and in the prizes of a step.
 * The payment callback and Deliver both end in OnGetVipSuccess, which unlocks the paid track once
 * per run.
 */
using static Game.Meta.ActivityState;

namespace Game.Events.Fair;

/// <summary>The current run's pass, whose progress is the run's level.</summary>
public static class ActivityThemePassSystem
{
    public static ActivityThemeBattlePass Pass => Rows<ActivityThemeBattlePass>.Get(Run.BattlePassID);

    public static bool IsVip => Run.PassData.IsVip;

    private static RTSActivityThemeItemData Run => ActivityThemeProxy.CurrentStorageHelper;

    /// <summary>The pass from its first stage to its last. A rung is a level, with one reward in each track.</summary>
    public static PassLadder GetLadder() => GetLadder(Run);

    /// <summary>Claims what a run has reached and nobody has collected. What only helps in the fair stays behind with it.</summary>
    public static DropResult ClaimRest(RTSActivityThemeItemData run)
    {
        var ladder = GetLadder(run);
        // Claiming changes the flags that decide what is claimable, so ToList settles the choice
        // before the first claim.
        return DropSystemHelper.MergeDropResult([.. ladder.Claimable()
            .Where(due => !ActivityThemeSystem.StaysAtTheFair(due.Step.Prizes[due.Track].Kind)).ToList()
            .Select(due => ladder.Claim(due.Step, due.Track))]);
    }

    public static bool GetPassRedpoint() => GetLadder().HasClaimable;

    /// <summary>The rung to show first, in the first stage with a claim: a free prize before a paid one; -1 for none.</summary>
    public static int FindClaimableStep()
    {
        var ladder = GetLadder();
        var stages = ladder.Steps.Index().GroupBy(step => Rows<ATPassRewardItem>.All.First(it => it.AwardLevel == step.Item.Id).StageID);
        foreach (var stage in stages)
        {
            // With a paid claim at rung 1 and a free one at rung 3 of the same stage, this returns
            // 3, because the free track is searched through the whole stage first.
            for (var track = 0; track < ladder.Tracks.Count; track++)
            {
                foreach (var (index, step) in stage)
                {
                    if (ladder.CanClaim(step, track))
                    {
                        return index;
                    }
                }
            }
        }

        return -1;
    }

    public static bool IsGetReward(bool isVip, int rewardID) => ClaimsOf(Run, isVip).GetValueOrDefault(rewardID);

    public static void AddRewardList(bool isVip, int rewardID) => ClaimsOf(Run, isVip)[rewardID] = true;

    public static void OnGetVip()
    {
        var product = Pass.AppleShopId;
        PayProxy.GetInstance().PayInReal(product, () => OnGetVipSuccess(product));
    }

    /// <summary>
    /// In CD play has ended, yet the run still counts as current; outside PLAY and CD it is over.
    /// </summary>
    [SoldDuring(Acquisition.ThemePass), SoldDuring(Acquisition.ThemeRisingStarPackage)]
    private static long CurrentRun() => ActivityThemeSystem.GetCurrentActivityState() is PLAY or CD ? Run.ThemeID : EventRun.Over;

    [Grants(Acquisition.ThemePass)]
    private static void Deliver(PaymentProductInfo product) => OnGetVipSuccess(product.Key);

    private static void OnGetVipSuccess(string paymentId)
    {
        // Payment callback and delivery can both arrive for one purchase; the second finds IsVip
        // set and neither posts nor books again.
        if (Run.ThemeID < 1 || Run.PassData.IsVip)
        {
            Log.Error("buy vip IsVip !!");
            return;
        }

        Run.PassData.IsVip = true;
        MSG_ACTIVITY_THEME_PASS_GET_VIP.Post();
        ThemeSpending.BookProduct(paymentId, BIEventEnum.eActivityThemeCommonEventType.BuyPassSuccessed);
    }

    private static PassLadder GetLadder(RTSActivityThemeItemData run)
    {
        // Nothing is sorted here: stages and rungs keep the order in which their rows first appear
        // in the table.
        var stages = Rows<ATPassRewardItem>.All.Where(reward => reward.PassPointId == run.BattlePassID)
            .GroupBy(reward => reward.StageID)
            .Select((rewards, index) => RungsOf(rewards, index));
        var paid = TrackOf(run, isVip: true, "周期活动通行证标题2") with { IsOwned = run.PassData.IsVip };
        var free = TrackOf(run, isVip: false, "周期活动通行证标题1");
        return new PassLadder([.. stages.SelectMany(rungs => rungs)], [free, paid], run.GetLevelNumber(), CurrencyObtainPass.周期活动Pass);
    }

    private static KwdDictionary<int, bool> ClaimsOf(RTSActivityThemeItemData run, bool isVip) =>
        isVip ? run.PassData.VipRewards : run.PassData.FreeRewards;

    private static PassTrack TrackOf(RTSActivityThemeItemData run, bool isVip, string titleKey)
    {
        var claims = ClaimsOf(run, isVip);
        // A level needs a row in both tracks, because First throws without one. Claims are kept by
        // row id, which tells the two rewards of a level apart.
        int RewardAt(int levelID) => Rows<ATPassRewardItem>.All
            .First(reward => reward.PassPointId == run.BattlePassID && reward.AwardLevel == levelID && reward.IsVip == isVip).Id;
        return new PassTrack(
            titleKey, levelID => claims.GetValueOrDefault(RewardAt(levelID)), levelID => claims[RewardAt(levelID)] = true);
    }

    private static IEnumerable<PassStep> RungsOf(IGrouping<int, ATPassRewardItem> stage, int index)
    {
        var levels = stage.GroupBy(reward => reward.AwardLevel).ToList();
        var pictures = ActivityThemeSystem.Current.Row.battlePassStage;
        // Stages beyond the last picture reuse it: with 3 pictures, index 4 becomes 2. The theme
        // needs at least one. A stage starting at "3-1" is ahead while the player is at "2-5", as
        // 3 > 2.
        var head = new PassChapter(
            Rows<ActivityThemeStage>.Get(stage.Key).StageName,
            pictures[Math.Min(index, pictures.Length - 1)],
            IsAhead: ChapterOf(levels[0].Key) > ChapterOf(Run.CurrentEpisodeID));
        return levels.Select((rewards, rung) =>
        {
            var level = LevelCatalogue.Find(rewards.Key);
            // False sorts before true, so the free prize comes first, matching the track order in
            // GetLadder.
            var prizes = rewards.OrderBy(reward => reward.IsVip).Select(reward => reward.Prize);
            // A level missing from the catalogue gets the largest number, so that no smaller
            // progress reaches it.
            var number = level?.levelHeadlineID ?? int.MaxValue;
            return new PassStep(rewards.Key, number, number, [.. prizes])
            {
                Label = level?.levelNumberShowing,
                Chapter = rung == 0 ? head : null,
            };
        });
    }

    // Levels are numbered "2-5": the fifth of the second chapter.
    private static int ChapterOf(int levelID) =>
        int.TryParse(LevelCatalogue.Find(levelID)?.levelNumberShowing.Split('-')[0], out var chapter) ? chapter : 0;
}
