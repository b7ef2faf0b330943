namespace Game.Meta;

/// <summary>A rung of a pass: the progress that reaches it, the number it shows, and a prize for every track.</summary>
public sealed record PassStep(int Id, long Goal, long Number, PassPrize[] Prizes);
