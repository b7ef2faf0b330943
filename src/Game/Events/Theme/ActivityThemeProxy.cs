/// <summary>The themed activities. So far nobody has taken part in one.</summary>
public sealed class ActivityThemeProxy : SingletonObject<ActivityThemeProxy>
{
    public KwdList<int> ParticipatedInThemeIDList => [];
}
