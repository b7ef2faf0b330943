/*
 * Runs the learning draws of the current run, with the stage number, the prizes drawn in it and
 * the known talents all kept in the run's SummonData. SummonOnceTime picks a prize, takes the
 * tickets, records the prize, grants it, saves the talent and finally checks for the next stage;
 * the order of these steps matters. The red points and NeedsTickets are worked out from the same
 * state and the wallet, so nothing has to be kept in step by hand.
 */
using static Game.Events.Fair.ActivityThemeSummonTableData;

namespace Game.Events.Fair;

/// <summary>Learning: every prize of a stage comes out exactly once, and then the next stage opens.</summary>
public static class ActivityThemeSummonSystem
{
    public const int AdID = 121;
    public const int ShelfID = 100701;

    private const int CostConfig = 367;

    public static int CurrencyType_Learn => BaseConfig.Int(CostConfig);

    public static int CurrencyCount_Learn => BaseConfig.Int(CostConfig, 2);

    public static bool HasPrizesLeft => PrizesLeft > 0;

    /// <summary>Whether one more ticket could win something, which it can't once the player has one for every prize that is left.</summary>
    public static bool NeedsTickets => HasPrizesLeft && !Wallet.CanAfford(CurrencyType_Learn, PrizesLeft * CurrencyCount_Learn);

    /// <summary>
    /// Counts the prizes of this and all later stages, less those drawn in the present one, since
    /// the list of drawn prizes is emptied with each stage. With 10 prizes in stage 2, 12 in stage
    /// 3 and 4 drawn in stage 2, 18 are left.
    /// </summary>
    private static int PrizesLeft => Rows<ActivityThemeSummonTableData>.All
        .Count(row => row.activityThemeType == Run.ThemType && row.stageID >= State.StageID) - ObtainedAwardIDList().Count();

    private static RTSActivityThemeItemData Run => ActivityThemeProxy.CurrentStorageHelper;

    private static RTSActivityThemeSummonData State => Run.SummonData;

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    public static List<int> CurrentStageAllAwardIDList() => GetAwardIDList(Run.ThemType, State.StageID);

    public static KwdList<int> ObtainedAwardIDList() => State.AwardIDList;

    public static List<int> GetAwardIDList(int themeType, int stageID) =>
    [
        .. from row in Rows<ActivityThemeSummonTableData>.All
           where row.activityThemeType == themeType && row.stageID == stageID
           select row.id,
    ];

    /// <summary>
    /// Rows of other themes count as stage 1, so they can never raise the result above this theme's
    /// own last stage.
    /// </summary>
    public static int GetMaxStageID() =>
        Rows<ActivityThemeSummonTableData>.All.Max(static row => row.activityThemeType == Run.ThemType ? row.stageID : 1);

    public static bool HasRedpoint_learn() => Wallet.CanAfford(CurrencyType_Learn, CurrencyCount_Learn) && HasPrizesLeft;

    /// <summary>
    /// A player who already holds tickets for all the prizes left gets no dot, whatever the shelf
    /// offers.
    /// </summary>
    public static bool HasRedpoint_package() => NeedsTickets && ShopSystem.GetInstance().HasRedpoint(ShelfID);

    public static bool HasRedpoint_All() => HasRedpoint_learn() || HasRedpoint_package();

    /// <summary>Whether the shelf of tickets still has something to sell.</summary>
    public static bool ShelfIsEffective()
    {
        // The shelf is checked first, so that the question whether it is sold out is asked of the
        // state this leaves.
        ShopSystem.GetInstance().CheckShlef(ShelfID);
        return !ShopSystem.GetInstance().CheckAllPackagesSoldOutOrOffShelfInSpecialShelf(ShelfID);
    }

    /// <summary>The theme gold that a minute of idling is worth at the run's level.</summary>
    public static OperationData GetGetGoldSpeed() =>
        OnHookSystemData.GetTableData(LevelCatalogue.Find(Run.CurrentEpisodeID)?.dropID ?? OnHookSystemData.DefaultDropID)
            ?.dropGoldCountPerMin ?? OperationData.Zero;

    /// <summary>Draws and grants one prize. Null, with nothing spent, when tickets or prizes have run out.</summary>
    public static ActivityThemeSummonTableData? SummonOnceTime(Vector2 coinsFrom)
    {
        // The prize is chosen before paying, and the second condition is skipped when there is
        // none, so an exhausted run costs nothing. A failed payment leaves the stage as it was,
        // because nothing has been recorded yet.
        if (GetRandomID() is not { } prize || !Wallet.TrySpend(CurrencyType_Learn, CurrencyCount_Learn, ActivityThemeSystem.Reason))
        {
            return null;
        }

        State.AddAwardID(prize.id);
        // Granted before the talent is saved, because NextSlot must still find a newcomer missing
        // from the known partners or skills; once listed, it would open no slot.
        SendAward(prize, coinsFrom);
        State.SaveTalentIDWithMaxLv(prize.awardType, prize.awardID, prize.awardCount);
        // Comes last, since it may empty the list to which the prize was just added.
        CheckAndStartNextStage();
        return prize;
    }

    public static void CheckAndStartNextStage()
    {
        // With 10 of 10 prizes drawn in stage 2 of 3, the run moves to stage 3 with an empty list.
        // In the last stage the list stays full, which is what brings the count of prizes left to
        // 0.
        if (ObtainedAwardIDList().Count() >= CurrentStageAllAwardIDList().Count && State.StageID < GetMaxStageID())
        {
            State.StageID++;
            State.AwardIDList.Clear();
        }
    }

    // A stage whose remaining prizes are all held back would be stuck, so the first of them comes out then.
    private static ActivityThemeSummonTableData? GetRandomID()
    {
        var drawn = ObtainedAwardIDList().Count();
        var left = CurrentStageAllAwardIDList().Except(ObtainedAwardIDList()).Select(Rows<ActivityThemeSummonTableData>.Get).ToList();
        // With 3 draws made, a row whose minTimes is 3 may come out and one with 4 may not. A
        // weight of 0 keeps a row out of the weighted draw.
        var eligible = left.FindAll(row => row.minTimes <= drawn && row.weight > 0);
        // A forced row goes ahead of the weighted draw and needs neither weight nor minTimes: with
        // maxTimes 5 it comes out on the sixth draw if it is still left. If several are due, the
        // first in the list wins and the others follow on later draws. The result is null only
        // when the stage has nothing left.
        return left.Find(row => row.maxTimes > 0 && row.maxTimes <= drawn)
            ?? (eligible.Count > 0 ? eligible[WeightedDraw.Index(eligible, row => row.weight)] : left.FirstOrDefault());
    }

    private static void SendAward(ActivityThemeSummonTableData prize, Vector2 coinsFrom)
    {
        var systems = SystemsManager_ActivityTheme.GetInstance();
        var (id, count) = (prize.awardID, prize.awardCount);
        switch (prize.awardType)
        {
            case AwardType.Currency:
                Wallet.Gain(id, count, ActivityThemeSystem.Reason);
                break;
            case AwardType.Partner:
                systems.PropGrowthSystem.AddProp_ActivityTheme(id, count);
                // Slots count from 0, so with 2 partners known a new one opens slot 2 and is
                // placed at once. A partner drawn before, or one that finds all slots taken, adds
                // only its prop.
                if (NextSlot(State.PartnerDic, id, GameConstants.PARTNER_COUNT) is { } place)
                {
                    systems.Partner.UnlockSlot_ActivityTheme(place);
                    systems.Partner.Present(id);
                }

                break;
            case AwardType.Remains:
                // The relic is added before its level is set; for this type the count is a level,
                // not an amount.
                systems.Remain.AddRemain_ActivityTheme(id);
                systems.Remain.SetRemainLevel_ActivityTheme(id, count);
                break;
            case AwardType.Skill:
                systems.PropGrowthSystem.AddProp_ActivityTheme(id, count);
                if (NextSlot(State.SkillDic, id, SkillmentSystem.SlotSystemIDs.Length) is { } slot)
                {
                    systems.skillmentSystem.UnlockSlot_ActivityTheme(slot);
                    systems.skillmentSystem.Equip(id);
                }

                break;
            case AwardType.OnHookTime:
                // Here the count is in minutes: at 50 gold a minute, a count of 30 pays 1500.
                var gold = GetGetGoldSpeed() * count;
                Wallet.AddCoinWithAnimation_OD(
                    GameConstants.CURRENCY_TYPE_ACTIVITY_THEME_GOLD, gold, coinsFrom, true, ActivityThemeSystem.Reason);
                break;
            case AwardType.RolePiece:
                RoleProxy.GetInstance().AddRolePiece(id, count);
                break;
        }
    }

    /// <summary>The slot that a newcomer opens; null for one drawn before, and when all slots are taken.</summary>
    private static int? NextSlot(KwdDictionary<int, int> known, int id, int slots) =>
        !known.ContainsKey(id) && known.Count() < slots ? known.Count() : null;
}
