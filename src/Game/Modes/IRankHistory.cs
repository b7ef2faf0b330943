namespace Game.Modes;

/// <summary>Remembers the place on a mode's leaderboard and the one before it, each below 0 while there is none.</summary>
public interface IRankHistory
{
    int CurrentRank { get; set; }

    int LastRank { get; set; }
}
