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

    public static List<ActivityThemeSummonTableData> CurrentStage => RowsOf(Run.ThemType, State.StageID);

    public static int MaxStageID =>
        Rows<ActivityThemeSummonTableData>.All.Max(static row => row.activityThemeType == Run.ThemType ? row.stageID : 1);

    public static bool HasPrizesLeft => !CurrentStage.TrueForAll(IsDrawn);

    public static bool HasRedpoint_learn => Wallet.CanAfford(CurrencyType_Learn, CurrencyCount_Learn) && HasPrizesLeft;

    public static bool HasRedpoint_package => ShopSystem.GetInstance().HasRedpoint(ShelfID);

    public static OperationData GoldSpeed =>
        OnHookSystemData.GetTableData(LevelCatalogue.Find(Run.CurrentEpisodeID)?.dropID ?? OnHookSystemData.DefaultDropID)
            ?.dropGoldCountPerMin ?? OperationData.Zero;

    private static RTSActivityThemeItemData Run => ActivityThemeProxy.Run;

    private static RTSActivityThemeSummonData State => Run.SummonData;

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    public static List<ActivityThemeSummonTableData> RowsOf(int themeType, int stageID) =>
        [.. Rows<ActivityThemeSummonTableData>.All.Where(row => row.activityThemeType == themeType && row.stageID == stageID)];

    public static bool IsDrawn(ActivityThemeSummonTableData row) => State.AwardIDList.Contains(row.id);

    /// <summary>The highest level drawn of each partner, relic or skill; null for the other types.</summary>
    public static KwdDictionary<int, int>? TalentsOf(AwardType type) => type switch
    {
        AwardType.Partner => State.PartnerDic,
        AwardType.Remains => State.RemainDic,
        AwardType.Skill => State.SkillDic,
        _ => null,
    };

    /// <summary>Draws and grants one prize. Null, with nothing spent, when tickets or prizes have run out.</summary>
    public static ActivityThemeSummonTableData? SummonOnceTime(Vector2 coinsFrom)
    {
        if (Choose() is not { } prize || !Wallet.TrySpend(CurrencyType_Learn, CurrencyCount_Learn, ActivityThemeSystem.Reason))
        {
            return null;
        }

        State.AwardIDList.Add(prize.id);
        State.TotalTimes++;
        SendAward(prize, coinsFrom);
        if (TalentsOf(prize.awardType) is { } talents)
        {
            talents[prize.awardID] = Math.Max(talents.GetValueOrDefault(prize.awardID), prize.awardCount);
        }

        CheckAndStartNextStage();
        return prize;
    }

    public static void CheckAndStartNextStage()
    {
        if (!HasPrizesLeft && State.StageID < MaxStageID)
        {
            State.StageID++;
            State.AwardIDList.Clear();
        }
    }

    // A stage whose remaining prizes are all held back would be stuck, so the first of them comes out then.
    private static ActivityThemeSummonTableData? Choose()
    {
        var left = CurrentStage.FindAll(row => !IsDrawn(row));
        var drawn = State.AwardIDList.Count();
        var eligible = left.FindAll(row => row.minTimes <= drawn && row.weight > 0);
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
                if (NextSlot(State.PartnerDic, id, GameConstants.PARTNER_COUNT) is { } place)
                {
                    systems.Partner.UnlockSlot_ActivityTheme(place);
                    systems.Partner.Present(id);
                }

                break;
            case AwardType.Remains:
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
                Wallet.AddCoinWithAnimation_OD(
                    GameConstants.CURRENCY_TYPE_ACTIVITY_THEME_GOLD, GoldSpeed * count, coinsFrom, true, ActivityThemeSystem.Reason);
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
