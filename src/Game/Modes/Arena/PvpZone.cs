namespace Game.Modes.Arena;

/// <summary>A league of the arena. Ranks up to UpNum rise at the season's end, and those beyond DownNum fall.</summary>
[Table("pvp_zone")]
public sealed record PvpZone(
    int ID, int ZoneId, string ZoneIcon, string ZoneName, int UpNum, int DownNum, string text1, string text2, string text3)
{
    /// <summary>Where a rank stands between promotion and demotion.</summary>
    public string Notice(int rank) => rank <= UpNum ? Localization.Format(text1)
        : ID == 1 || rank <= DownNum ? Localization.Format(text2, rank - UpNum)
        : Localization.Format(text3, rank - DownNum);
}
