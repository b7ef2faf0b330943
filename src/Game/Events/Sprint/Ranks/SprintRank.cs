namespace Game.Events.Sprint;

/// <summary>A row of a sprint's leaderboard.</summary>
public sealed class SprintRank : ScoreRank
{
    public FightData? BigScore { get; set; }

    /// <summary>The sprint whose board this row is on; it says how the score is read.</summary>
    internal RTSSprintData? Sprint { get; set; }

    internal OperationData Value => Sprint is { HasBigScore: true } ? (OperationData)BigScore : (long)Score;

    /// <summary>What the score counts.</summary>
    internal string Caption =>
        Sprint == null ? "" : Localization.Format(SprintTimeProxy.GetActivityTimeData(Sprint.Id)?.Row.TaskNameKey ?? "");

    internal string ScoreText => Sprint?.Write(Value) ?? base.GetInfo();

    public override string GetInfo() => $"{Caption} {ScoreText}".Trim();
}
