namespace Game.Social;

/// <summary>A row of a board that counts whole points.</summary>
public class ScoreRank : ServerRank
{
    public int Score { get; set; }

    public override string GetInfo() => $"{Score}";
}
