namespace Game.Meta;

/// <summary>The feature a task belongs to. A task is identified by its module and its id.</summary>
public enum TaskModuleEnum
{
    MainTask = 0,
    DailyTask = 1,
    SevenDaysTask = 2,
    BattlePassTask = 3,
    NewPassTask = 4,
    GrowthJournal = 5,
    FishPondUnlockedTask = 6,
    FishDailyOrderTask = 7,
    FishNewPassTask = 8,
    FishTackleTask = 9,
    ActivityWeekTask = 10,
    ManorTask = 11,
    ActivityThemeTask = 12,
    ManorDailyTask = 13,
    MonsterStompDailyTask = 14,
    RiReDailyTask = 15,
    PurchaseEventSheepDailyTask = 16,
    MAX = 17,
}
