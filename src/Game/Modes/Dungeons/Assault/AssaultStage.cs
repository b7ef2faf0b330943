namespace Game.Modes.Dungeons;

/// <summary>A step of the assault: the libraries its tags come from, how many it offers, and how much tougher its defenders are.</summary>
[Table("legion_stage")]
public sealed record AssaultStage(int ID, int TagLvLibInit, int TagLvLibAd, int TagNum, float DifficultyArgHP, float DifficultyArgATK);
