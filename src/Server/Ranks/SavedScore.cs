namespace Server.Ranks;

/// <summary>What a person's save is worth on one board; with the same score the stronger leads.</summary>
/// <param name="Season">Only those of the same one stand on the board together.</param>
public readonly record struct SavedScore(string Board, long Season, double Score, double Power);
