/*
 * Builds the strategy of a task type from a few shared TaskFunction templates, changing through
 * "with" only what differs. Stored reads the task's own record, Live reads the feature's total,
 * and Counted chooses between them by the count type of the task's module; the other templates
 * refine these. TaskCheckFunctions calls Create for each type while it is constructed and keeps
 * the results, so a strategy serves all tasks of its type and must take everything it needs from
 * the task passed in.
 */
using static Game.Meta.TaskProgress;
using static Game.Meta.TaskTypeEnum;
using static Game.Meta.TaskValues;

namespace Game.Meta;

/// <summary>How each task type is read and worded.</summary>
public static class TaskStrategies
{
    /// <summary>
    /// Static fields are initialised from top to bottom, so a template must stand below the one it
    /// copies; otherwise "with" would meet null and the class would fail to initialise.
    /// </summary>
    private static readonly TaskFunction Stored = new(Count);
    private static readonly TaskFunction Live = new(Total);
    private static readonly TaskFunction Counted = new(ByCountType(Count));
    /// <summary>
    /// Only the text with the target changes; the progress text still colours the current value and
    /// leaves the target plain.
    /// </summary>
    private static readonly TaskFunction Tinted = Counted with { WithTarget = at => [Coloured(at.Target)] };
    /// <summary>
    /// The progress text gets one argument instead of two: 3 of 5 arrives as a single "3/5" with
    /// the 3 coloured.
    /// </summary>
    private static readonly TaskFunction Labelled = Tinted with { WithProgress = at => [at.Label] };
    /// <summary>
    /// Here taskCondition_1 is a key and taskCondition_2 the target: with 4 and 10, the task needs
    /// a count of 10 under key 4. Where the module wants the historical total, that total is
    /// compared with 10 instead.
    /// </summary>
    private static readonly TaskFunction ByKey = Tinted with { Value = ByCountType(Keyed), Target = task => task.taskCondition_2 };
    /// <summary>
    /// The fixed target of 1 leaves taskCondition_1 free to name a level or a task instead of an
    /// amount.
    /// </summary>
    private static readonly TaskFunction YesOrNo = Live with { Target = _ => 1 };

    /// <summary>
    /// A defined type without an arm of its own gets Tinted; only an undefined value gives null.
    /// The level types 2 to 7 are matched as a numeric range, so an enum value numbered between
    /// them falls into that arm too. A counted login task reads at least 1, even before anything is
    /// recorded. The arrays given to Plain, WithTarget and WithProgress fill the placeholders of
    /// the task's text in order, so their length and order must suit that text.
    /// </summary>
    public static ITaskCheckFunctionStrategy? Create(TaskTypeEnum type) => type switch
    {
        IntensifyAttribute =>
            Live with { Target = ByKey.Target, Plain = _ => ["", ""], WithTarget = at => ["", at.Target] },
        ChallengeSpecifiedLevel or PassSpecifiedLevel =>
            YesOrNo with { Plain = NameLevel, WithTarget = NameLevel, WithProgress = NameLevel },
        CheckInPerDay => YesOrNo with { Value = task => Record(task) != null ? 1 : 0 },
        CompleteSpecifiedMainTask => YesOrNo with
        {
            LabelFormat = "{0}",
            WithTarget = at => [Coloured(at.Subject)],
            WithProgress = at => [Coloured(at.Subject)],
        },
        TotalTimesOfGetAnyRelic or IntensifyRelic or IntensifyColossus => Live,
        IntensifySpecifiedColossus => Live with { Target = ByKey.Target },
        TimesOfGetBlessingBuff => Stored with { IsWaived = () => BlessingBuffProxy.GetInstance().IsBlessingBuffVip },
        TheTimesOfCompleteLevelOfLevelType1 or TheTimesOfCompleteAnyAreaOfLevelType1 => Stored with { Overshoots = true },
        >= TheTimesOfCompleteLevelOfLevelType2 and <= TheTimesOfCompleteLevelOfLevelType7 => Stored,
        TheNumberOfEnemiesDefeated or TimesOfWatchADVideo or TimesOfUsePickaxe or TimesOfUseSmallBomb or TimesOfUseBomb
            or TimesOfGetOnHookAward or TheTimesOfSummonAnyProp or TheNumberOfCompleteDailyTask => Stored,
        TotleTimesOfSummonEquip or TotleTimesOfSummonSkill or TotleTimesOfSummonPartner or TimesOfCompleteResearch
            or NumOfDestroyMiningCell or TheTimesOfSlefChallengeInTheArena => Counted,
        TheTimesOfLogin => Tinted with { Value = ByCountType(task => Math.Max(1, Count(task))) },
        TheTimesOfLearnInActivityTheme => Tinted with { Value = ByCountType(_ => 0) },

        TheNumOfSubmitSpecifiedTypeFish or TheNumOfSubmitSpecifiedIDFish or TheNumOfObtainedSpecifiedIDCoinBySellFish
            or TheNumOfCatchSpecifiedTypeFish => ByKey with { Value = Keyed },
        TheNumOfCatchSpecifiedQualityOrGreaterFish => ByKey with { Value = KeyedOrAbove },
        TimesOfUseSpecifiedIDFishBait => ByKey with { WithTarget = at => [Coloured(at.Target), at.Subject] },
        TheNumOfCatchSpecifiedLengthOrGreaterFish => ByKey with
        {
            Value = ByCountType(KeyedOrAbove),
            Plain = at => [at.Subject],
            WithTarget = at => [Coloured(at.Subject)],
            WithProgress = at => [at.Subject, at.Label],
        },
        TheTimesOfBoughtSpecifiedShelfIDPackage => ByKey with { Plain = at => [at.Target], WithProgress = at => [at.Label] },
        TheNumOfCompleteFishingOrderTaskStars or TheTimesOfRefreshOrResetFishingOrderTask or TheNumOfConsumeNonDefaultFishBait => Labelled,
        TheNumOfCatchFishInSpecialFishPond => ByKey with
        {
            WithTarget = at => [NamePond(at), Coloured(at.Target)],
            WithProgress = at => [NamePond(at), at.Label],
        },

        TheNumberOfGotSpecialCurrencyInManor => new ManorCurrencyTaskFunction(),
        TheMaxLevelOfSpecialBuilding => Live with { Target = ByKey.Target, WithTarget = at => [NameBuilding(at), at.WholeLabel] },
        TheSumOfAllBuildingLevel => Live with { WithTarget = at => [at.WholeLabel] },
        TheTimesOfChallageBuilding => Counted with { WithTarget = at => [at.WholeLabel] },
        _ => Enum.IsDefined(type) ? Tinted : null,
    };

    /// <summary>Whether a task can only be met through a value that its feature keeps.</summary>
    public static bool NeedsTotal(TaskTableData task) =>
        CountType(task) == TaskCountTypeEnum.HistoricalTotalData
        || task.taskType is TotalTimesOfGetAnyRelic or IntensifyRelic or TheMaxLevelOfSpecialBuilding or TheSumOfAllBuildingLevel;

    /// <summary>
    /// Both branches give two arguments, so an unknown level leaves the text's slots blank rather
    /// than unfilled.
    /// </summary>
    private static object[] NameLevel(TaskProgress at) => LevelCatalogue.Find(at.Subject) is { } level
        ? [" " + level.Name, Coloured(level.levelNumberShowing)]
        : ["", ""];

    /// <summary>
    /// The 0 is fixed and not padding: pond 3 makes a key that ends in 03, pond 12 one that ends in
    /// 012.
    /// </summary>
    private static string NamePond(TaskProgress at) => Coloured(Localization.Format($"鱼坑名称key0{at.Subject}"));

    /// <summary>
    /// The subject is a building type, while the level to reach comes from taskCondition_2.
    /// </summary>
    private static string NameBuilding(TaskProgress at) =>
        Coloured(Localization.Format(TableDatas.GetManorBuildingTypeNameKey(at.Subject)));
}
