namespace Game.Meta;

/// <summary>A rung of a pass: the progress that reaches it, the number it shows, and a prize for every track.</summary>
public sealed record PassStep(int Id, long Goal, long Number, PassPrize[] Prizes)
{
    /// <summary>What it shows in place of its number.</summary>
    public string? Label { get; init; }

    /// <summary>The part of the pass that begins with this rung.</summary>
    public PassChapter? Chapter { get; init; }
}
