namespace Game.Social;

/// <summary>The player's tier: so many of the first ranks go up, so many stay, and so many go down.</summary>
/// <param name="UpIcon">The tier above; the same as <paramref name="Icon"/> at the top, as the one below is at the bottom.</param>
public sealed record RankTier(string NameKey, string Icon, string UpIcon, string DownIcon, int Up, int Keep, int Down)
{
    public int DemotionStart => Up + Keep + 1;

    public bool Rises(int rank) => rank <= Up && UpIcon != Icon;

    public bool Falls(int rank) => rank >= DemotionStart && DownIcon != Icon;

    /// <summary>The tier in which a rank, counted from 1, ends up.</summary>
    public string IconAt(int rank) => rank >= DemotionStart ? DownIcon : rank > Up ? Icon : UpIcon;
}
