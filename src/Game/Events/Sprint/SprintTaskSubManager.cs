using static Game.Meta.TaskStatusEnum;

namespace Game.Events.Sprint;

/// <summary>The ladder of a sprint: its score, the tasks that the score reaches, and the rounds that the tasks fill.</summary>
public static partial class SprintTaskSubManager
{
    private static SprintTaskData Tables => SprintTaskData.Instance;

    public static int GetMaxRoundId() => Tables.Rounds.DefaultIfEmpty(1).Max();

    /// <summary>Whether a score opens the leaderboard of its type.</summary>
    public static bool IsUnlockRank(SprintTimeProxy.ActivityType type, OperationData score) =>
        score >= (OperationData)Tables.GetRankTask(type).Task;

    extension(RTSSprintData sprint)
    {
        public bool HasBigScore => SprintTimeProxy.GetTokenType(sprint.Id);

        /// <summary>The score in either form.</summary>
        public OperationData Score => sprint.HasBigScore ? sprint.GetTaskProgress1() : (OperationData)sprint.GetTaskProgress();

        public long GetTaskProgress() => sprint.Task.TaskProgress;

        public OperationData GetTaskProgress1() => OperationData.ReadRTSOperationData(sprint.Task.TaskProgress1);

        /// <summary>Whether the task that opens the leaderboard is reached.</summary>
        public bool IsDoneAward() => sprint.GetTaskStatus(Tables.GetRankTask(sprint.Type)) != Processing;

        /// <summary>The first round that is not used up, or the last.</summary>
        public int GetRoundId() => Tables.Rounds.FirstOrDefault(round => sprint.GetRoundStatus(round) != Collected, GetMaxRoundId());

        public bool ShowRed() => SprintTimeProxy.IsActivityOverTime(sprint.Id)
            || sprint.GetRoundStatus(sprint.GetRoundId()) == Completed
            || Tables.Of(sprint.Type).Any(task => sprint.GetTaskStatus(task) == Completed);

        public IEnumerable<SprintOutTask> TasksOf(int round) => Tables.GetRound_AllTask(round, sprint.Type);

        public TaskStatusEnum GetTaskStatus(SprintOutTask task) => sprint.Task.ReceiveIds.Contains(task.ID) ? Collected
            : sprint.Score >= (OperationData)task.Task ? Completed : Processing;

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
            return DropSystem.GetInstance().Drop(Tables.GetRoundReward(round, sprint.Type), CurrencyObtainPass.冲刺活动);
        }

        /// <summary>The drops of the tasks and rounds that an ended sprint still owes.</summary>
        public List<int> EarnedDrops()
        {
            var paid = sprint.Task.ReceiveIds;
            var owed = Tables.Of(sprint.Type).Where(task => !paid.Contains(task.ID) && sprint.HasReachedAtEnd(task)).ToList();
            return
            [
                .. owed.Select(task => task.DropID),
                .. Tables.Rounds
                    .Where(round => !sprint.Task.Rounds.Contains(round)
                        && sprint.TasksOf(round).All(task => paid.Contains(task.ID) || owed.Contains(task)))
                    .Select(round => Tables.GetRoundReward(round, sprint.Type)),
            ];
        }

        /// <summary>A score or a target in the words of this sprint: a level's name, a big number or a count.</summary>
        public string Write(OperationData score)
        {
            if (sprint.Type != SprintTimeProxy.ActivityType.Level)
            {
                return sprint.HasBigScore ? UIHelper.FormatAmount(score) : $"{(long)score}";
            }

            return LevelCatalogue.Find((int)score)?.NumberedName ?? "";
        }

        // A sprint of levels is settled by where the player stands, which may be past the last level that was counted.
        private bool HasReachedAtEnd(SprintOutTask task) => sprint.Type == SprintTimeProxy.ActivityType.Level
            ? LevelHelper.GetInstance().CurrentEpisodeIDOfMainType >= task.Task
            : sprint.Score >= (OperationData)task.Task;
    }
}
