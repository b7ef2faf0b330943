/*
 * Looks up one sprint's prizes and remaining seconds afresh on each call; a rank without a prize
 * row gives -1.
 */
namespace Game.Events.Sprint;

/// <summary>What the ranks of one sprint earn.</summary>
public sealed class SprintPrizes(RTSSprintData sprint) : IEventRankBoard
{
    public int RewardRankCount => SprintProxy.GetInstance().GetRankRewardCount();

    public long SecondsLeft => SprintTimeProxy.GetLeftTime(sprint.Id);

    public int GetDropByRank(int rank) => SprintProxy.GetInstance().GetDropByRank(sprint, rank);
}
