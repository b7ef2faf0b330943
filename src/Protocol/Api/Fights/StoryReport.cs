namespace Protocol;

/// <summary>A fight as the server has worked it out; side 1 is the attacker.</summary>
public sealed class StoryReport
{
    /// <summary>Side 1 won.</summary>
    public required bool Success { get; set; }

    public required PlayerInfo P1 { get; set; }

    public required PlayerInfo P2 { get; set; }

    public required List<FightReport> Report { get; set; } = [];

    /// <summary>How many heroes are left standing; they are the last of the team.</summary>
    public int Remain1 { get; set; }

    public int Remain2 { get; set; }

    /// <summary>The score before the fight.</summary>
    public int Score1 { get; set; }

    public int Score2 { get; set; }

    public int ScoreChange1 { get; set; }

    public int ScoreChange2 { get; set; }

    /// <summary>Makes both teams safe to use.</summary>
    public void CheckNull()
    {
        P1.CheckNull();
        P2.CheckNull();
    }
}
