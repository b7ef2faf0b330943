namespace Game.UI;

/// <summary>
/// One asker's pause of the level under way. It belongs to that level: the next one begins without it, and only what a level has counted
/// is taken back from it.
/// </summary>
public sealed class LevelPause
{
    private readonly Scope _level = new();

    public bool IsAsked { get; private set; }

    public void Ask(bool isAsked)
    {
        if (IsAsked == isAsked)
        {
            return;
        }

        Forget();
        if (isAsked)
        {
            IsAsked = true;
            MSG_EPISODE_UPDATE.Listen(_level, (_, _) => Forget());
        }

        MSG_EPISODE_PAUSE.Post(isAsked);
    }

    private void Forget()
    {
        IsAsked = false;
        _level.Dispose();
    }
}
