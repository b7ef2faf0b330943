using static Game.Meta.TaskStatusEnum;

namespace Game.Events.Sprint;

/// <summary>The ladder of a sprint: its score, the tasks that the score reaches, and the rounds that the tasks fill.</summary>
public static class SprintTaskSubManager
{
    extension(RTSSprintData sprint)
    {
        /// <summary>Null once the calendar has lost the sprint's row.</summary>
        public ActivityTimeData? Run => SprintTimeProxy.GetActivityTimeData(sprint.Id);

        public bool HasBigScore => sprint.Type is SprintType.Remmant or SprintType.Gem;

        public OperationData Score =>
            sprint.HasBigScore ? OperationData.ReadRTSOperationData(sprint.Task.TaskProgress1) : (OperationData)sprint.Task.TaskProgress;

        /// <summary>Whether the task that opens the leaderboard is reached.</summary>
        public bool IsRanked => sprint.HasReached(SprintTables.RankTask(sprint.Type));

        /// <summary>The first round that is not used up, or the last.</summary>
        public int Round =>
            SprintTables.Rounds.FirstOrDefault(round => sprint.GetRoundStatus(round) != Collected, SprintTables.Rounds.Max());

        public bool ShowRed => sprint.Run is { IsOver: true }
            || sprint.GetRoundStatus(sprint.Round) == Completed
            || SprintTables.Tasks(sprint.Type).Any(task => sprint.GetTaskStatus(task) == Completed);

        public IEnumerable<SprintOutTask> TasksOf(int round) => SprintTables.Tasks(sprint.Type).Where(task => task.Round == round);

        public TaskStatusEnum GetTaskStatus(SprintOutTask task) =>
            sprint.Task.ReceiveIds.Contains(task.ID) ? Collected : sprint.HasReached(task) ? Completed : Processing;

        public TaskStatusEnum GetRoundStatus(int round) => sprint.Task.Rounds.Contains(round) ? Collected
            : sprint.TasksOf(round).All(task => sprint.GetTaskStatus(task) == Collected) ? Completed : Processing;

        /// <summary>Null unless the task is reached and not yet paid.</summary>
        public DropResult? ReceiveAward(SprintOutTask task)
        {
            if (sprint.GetTaskStatus(task) != Completed)
            {
                return null;
            }

            sprint.Task.ReceiveIds.Add(task.ID);
            BIEventHelper.SendSprintStage("sprint_task", sprint, task.Level);
            return DropSystem.GetInstance().Drop(task.DropID, CurrencyObtainPass.冲刺活动);
        }

        /// <summary>Null unless every task of the round is paid and the round is not.</summary>
        public DropResult? ReceiveRoundAward(int round)
        {
            if (sprint.GetRoundStatus(round) != Completed)
            {
                return null;
            }

            sprint.Task.Rounds.Add(round);
            return DropSystem.GetInstance().Drop(SprintTables.GetRoundReward(round, sprint.Type), CurrencyObtainPass.冲刺活动);
        }

        /// <summary>The drops of the tasks and rounds that the score has reached and the player has not taken.</summary>
        public List<int> EarnedDrops() =>
        [
            .. SprintTables.Tasks(sprint.Type).Where(task => sprint.GetTaskStatus(task) == Completed).Select(task => task.DropID),
            .. SprintTables.Rounds
                .Where(round => sprint.GetRoundStatus(round) != Collected && sprint.TasksOf(round).All(task => sprint.HasReached(task)))
                .Select(round => SprintTables.GetRoundReward(round, sprint.Type)),
        ];

        /// <summary>A score or a target in the words of this sprint: a level's name, a big number or a count.</summary>
        public string Write(OperationData score)
        {
            if (sprint.Type != SprintType.Level)
            {
                return sprint.HasBigScore ? UIHelper.FormatAmount(score) : $"{(long)score}";
            }

            return LevelCatalogue.Find((int)score)?.NumberedName ?? "";
        }

        private bool HasReached(SprintOutTask task) =>
            sprint.HasBigScore ? sprint.Score >= (OperationData)task.Task : sprint.Task.TaskProgress >= task.Task;
    }
}
