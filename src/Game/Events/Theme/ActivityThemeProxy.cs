/// <summary>The themed activities. So far nobody has taken part in one.</summary>
public sealed class ActivityThemeProxy : SingletonObject<ActivityThemeProxy>
{
    public KwdList<int> ParticipatedInThemeIDList => [];

    public int ThemeCount => 0;

    /// <summary>The theme that is running; below 1 when none is.</summary>
    public int CurrentThemeID => 0;
}
