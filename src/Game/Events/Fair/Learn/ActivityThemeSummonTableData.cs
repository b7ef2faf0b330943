namespace Game.Events.Fair;

/// <summary>One prize of a stage of learning.</summary>
/// <param name="awardCount">An amount, a level or minutes of idle gold, by the type.</param>
/// <param name="minTimes">How many draws of the stage must come before this one.</param>
/// <param name="maxTimes">If above 0, after how many draws of the stage this one is forced.</param>
[Table("activity_theme_gacha")]
public sealed record ActivityThemeSummonTableData(
    int id,
    [Field("ThemeType")] int activityThemeType,
    int stageID,
    [Field("Type")] ActivityThemeSummonTableData.AwardType awardType,
    [Field("Reward")] int awardID,
    [Field("Num")] int awardCount,
    int weight,
    [Field("Mintime")] int minTimes,
    [Field("Maxtime")] int maxTimes)
{
    public enum AwardType
    {
        Currency = 1,
        Partner,
        Remains,
        Skill,
        OnHookTime,
        RolePiece,
    }

    public RewardLook Look => LookOf(awardType, awardID, awardCount);

    public static RewardLook LookOf(AwardType type, int id, int count) => type switch
    {
        AwardType.Partner or AwardType.Skill =>
            RewardLook.OfCard(new DropResultItem(DropContentItemType.Item, id, 1)) with { Count = UIHelper.FormatLevel(count) },
        AwardType.Remains => Rows<RemainRow>.Get(id).Look with { Count = UIHelper.FormatLevel(count), Badge = "icon-ft-relics" },
        AwardType.OnHookTime => RewardLook.Of(new DropResultItem(DropContentItemType.HookCurrency, 0, count)) with
        {
            Name = Localization.Format(CurrencyHelper.GetCurrencyNameKey(GameConstants.CURRENCY_TYPE_ACTIVITY_THEME_GOLD)),
            Icon = CurrencyHelper.GetCurrencyIconName(GameConstants.CURRENCY_TYPE_ACTIVITY_THEME_GOLD) ?? "",
        },
        AwardType.RolePiece => RewardLook.Of(new DropResultItem(DropContentItemType.RolePiece, id, count)) with { Count = $"x{count}" },
        _ => RewardLook.Of(new DropResultItem(DropContentItemType.Currency, id, count)) with { Count = $"x{count}" },
    };
}
