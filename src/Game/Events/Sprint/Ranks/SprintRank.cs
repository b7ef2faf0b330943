namespace Game.Events.Sprint;

/// <summary>A row of a sprint's leaderboard.</summary>
public sealed class SprintRank : ScoreRank
{
    public FightData? BigScore { get; set; }

    /// <summary>The sprint whose board this row is on; it says how the score is read.</summary>
    internal RTSSprintData? Sprint { get; set; }

    internal OperationData Value => Sprint is { HasBigScore: true } ? (OperationData)BigScore : (long)Score;

    public override string GetInfo() => Sprint?.Write(Value) ?? base.GetInfo();
}
