namespace Protocol;

/// <summary>The fight, and fresh rivals to fill the square again.</summary>
public sealed class ManorChallenge_response
{
    public const int Won = 80100;
    public const int Lost = 80200;

    public required int Result { get; set; }

    public ManorPlayer[] PlayerList { get; set; } = [];

    public StoryReport? StoryReport { get; set; }
}
