namespace Game.Modes.Lord;

/// <summary>A row of the leaderboard of tribute paid.</summary>
public sealed class SlaveRank : ServerRank
{
    public FightData? TotalCoin { get; set; }

    public override string GetInfo() => UIHelper.FormatAmount((OperationData)TotalCoin);
}
