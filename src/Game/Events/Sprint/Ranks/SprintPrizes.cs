namespace Game.Events.Sprint;

/// <summary>What the ranks of one sprint earn.</summary>
public sealed class SprintPrizes(RTSSprintData sprint) : IEventRankBoard
{
    public int RewardRankCount => SprintTables.RankRewardCount;

    public long SecondsLeft => sprint.Run?.LeftTime ?? 0;

    public int GetDropByRank(int rank) => SprintTables.GetDropByRank(sprint.Type, rank);
}
