/*
 * Takes the aquarium from one level to the next. BuyProgress pays for single steps until the
 * level's Strengthen is reached, then Upgrade starts a timer that ends at Data.EndTimestamp. Films
 * and cards move that end forward, and UpdateTime, run as a game step, raises the level once no
 * time is left. The state lives in FishbowlProxy's data, which the properties here read afresh.
 */
namespace Game.Modes.Fishing;

// The aquarium grows by paid steps, and then by an upgrade that takes its time.
public sealed partial class FishbowlSystem
{
    /// <summary>
    /// With Strengthen at 5, a Progress of 3 still needs steps, while 5 makes CanUpgrade true. At
    /// the last level or during an upgrade both are false.
    /// </summary>
    public static bool NeedsSteps => MayGrow && Tank.Data.Progress < Tank.Level.Strengthen;

    public static bool CanUpgrade => MayGrow && !NeedsSteps;

    public static bool CanBuyProgress => NeedsSteps && Wallet.CanAfford(Tank.Level.StrengthenNumtype, Tank.Level.StrengthenNum);

    /// <summary>As many speed-up cards as the player holds and the time left needs.</summary>
    public static int UsableTickets =>
        (int)Math.Min(TicketsToFinish, Wallet.GetNumber(GameConstants.CURRENCY_TYPE_FISH_ACCELERATOR_CARD));

    /// <summary>
    /// If a card took off 600 seconds, 1500 seconds left would give 2 + 1 = 3 cards. With no time
    /// left it still answers 1, so ReduceByTicket checks the time itself.
    /// </summary>
    private static long TicketsToFinish => (Tank.SecondsLeft / FishBaseConfig.Int(FishParameter.AquariumCardSeconds)) + 1;

    private static bool MayGrow => Tank.Level.Next != null && !Tank.Data.Upgrading;

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    public static bool BuyProgress()
    {
        // The payment stands last, so nothing is spent when no step is needed.
        if (!NeedsSteps || !Wallet.TrySpend(Tank.Level.StrengthenNumtype, Tank.Level.StrengthenNum, CurrencyObtainPass.水族箱))
        {
            return false;
        }

        Tank.Data.Progress++;
        BIEventHelper.SendAquarium("AquariumUpgrade", ("aquarium_upgrade_type", "1"));
        return true;
    }

    public static bool Upgrade()
    {
        if (!CanUpgrade)
        {
            return false;
        }

        // Stored as a moment and not as a countdown, so no tick has to lower it.
        var end = TimeHelper.GetTimeStamp() + Tank.Level.LevelUpTime;
        (Tank.Data.Upgrading, Tank.Data.AdTimes, Tank.Data.EndTimestamp) = (true, 0, end);
        BIEventHelper.SendAquarium("AquariumUpgrade", ("aquarium_upgrade_type", "2"));
        return true;
    }

    /// <summary>False if the upgrade was over before the film was.</summary>
    public static bool ReduceByAd()
    {
        if (!Tank.Data.Upgrading)
        {
            return false;
        }

        Tank.Data.AdTimes++;
        // May put the end in the past; SecondsLeft then reads 0 and UpdateTime finishes the
        // upgrade.
        Tank.Data.EndTimestamp -= FishBaseConfig.Int(FishParameter.AquariumAdSeconds);
        return true;
    }

    /// <summary>Spends so many speed-up cards, or as many as the time left needs.</summary>
    public static bool ReduceByTicket(int count)
    {
        // Trims a count that is too high: 10 offered with 3 needed spends 3.
        var needed = (int)Math.Min(count, TicketsToFinish);
        if (Tank.SecondsLeft <= 0 || !Wallet.TrySpend(GameConstants.CURRENCY_TYPE_FISH_ACCELERATOR_CARD, needed, CurrencyObtainPass.水族箱))
        {
            return false;
        }

        Tank.Data.EndTimestamp -= needed * FishBaseConfig.Int(FishParameter.AquariumCardSeconds);
        return true;
    }

    [GameStep(GamePhase.Logic, 29, 3)]
    public static void UpdateTime()
    {
        // Also true after SkipTime has set the end to 0. Progress returns to 0 so that the steps
        // of the next level begin anew.
        if (Tank.Data.Upgrading && Tank.SecondsLeft == 0)
        {
            (Tank.Data.Upgrading, Tank.Data.Progress, Tank.Data.EndTimestamp) = (false, 0, 0);
            Tank.Data.Level = (Tank.Level.Next ?? Tank.Level).ID;
            MSG_FISHBOWL_UPGRADE_DONE.Post();
        }
    }
}
