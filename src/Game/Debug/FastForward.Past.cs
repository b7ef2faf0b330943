namespace Game.Debug;

public static partial class FastForward
{
    /// <summary>
    /// Makes the player one who has played up to this number of levels: beside the levels, the guides and main tasks on the way lie behind.
    /// </summary>
    public static void PlayedTo(int number)
    {
        Tutorial.GetInstance().SkipTutorial(true);
        foreach (var guide in Rows<Guide>.All)
        {
            TutorialProxy.GetInstance().SetCompletionCount(guide.ID);
        }

        Tutorial.GetInstance().SkipTutorial(false);
        PastLevel(number);
        PassTasks(LevelHelper.GetInstance().CurrentEpisodeIDOfMainType);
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
