namespace Game.Debug;

public static partial class FastForward
{
    // What the main tasks of the later streets ask for, and a little more.
    private const float SummonsPerStreet = 1.7f;

    /// <summary>
    /// Makes the player one who has played up to this number of levels, with the guides, summons and main tasks on the way behind them.
    /// </summary>
    public static void PlayedTo(int number)
    {
        Tutorial.GetInstance().SkipTutorial(true);
        foreach (var guide in Rows<Guide>.All)
        {
            TutorialProxy.GetInstance().SetCompletionCount(guide.ID);
        }

        Tutorial.GetInstance().SkipTutorial(false);
        PastLevel(number, Fair);
        foreach (var machine in SummonKind.All.Where(machine => machine is { IsOpen: true, IsToy: false }))
        {
            Summon(machine, (int)(number * SummonsPerStreet));
        }

        PassTasks(LevelHelper.GetInstance().CurrentEpisodeIDOfMainType);
    }

    private static void Summon(SummonKind machine, int wanted)
    {
        var price = SummonSystemTableDatas.GetSummonTimesAndPrice(machine.Large).Price;
        while (SummonProxy.GetInstance().GetSummonTotleTimes(machine.PropType) < wanted)
        {
            CoinProxy.GetInstance().Gain(GameConstants.CURRENCY_TYPE_DIAMOND, price, CurrencyObtainPass.GM);
            SummonSystem.GetInstance().Summon(machine.PropType, machine.Large, notifyUI: false);
        }
    }

    private static void PassTasks(int levelID)
    {
        var tasks = TaskSystem.GetInstance();
        var last = tasks.data.Of(TaskModuleEnum.MainTask)
            .Last(task => task.taskType == TaskTypeEnum.PassSpecifiedLevel && task.taskCondition_1 < levelID).taskID;
        while (tasks.CurrentID_mainTask <= last)
        {
            AllTaskProxy.GetInstance().ExchangeTaskStatus(TaskModuleEnum.MainTask, tasks.CurrentID_mainTask, TaskStatusEnum.Completed);
            tasks.CollectMainTaskAward();
        }
    }
}
