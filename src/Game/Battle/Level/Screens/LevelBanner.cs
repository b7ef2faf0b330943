namespace Game.Battle;

/// <summary>The news that passes over the street without stopping it: a new idea, or a first win.</summary>
public sealed class LevelBanner : Widget
{
    private const float NewsSeconds = 3.2f;
    private const float CheerSeconds = 1.8f;
    private const float NewsBandHeight = 76;
    private const float GlideRate = 10;

    // How long the news that waits for its turn will stay; 0 without any.
    private float _newsSeconds;
    private Tween? _newsShow;
    private Tween? _cheerShow;

    private LevelBannerComponents Parts => field ??= LevelBannerComponents.Bind(this);

    /// <summary>Says what is special about a level that begins, if anything is.</summary>
    public void Announce(LevelTableData level)
    {
        _newsSeconds = 0;
        Parts.News.Active = false;
        if (!BringsNewIdea(level))
        {
            return;
        }

        Parts.NewsText.Key = "street_" + level.levelTemplateName;
        _newsSeconds = NewsSeconds;
        ShowWaitingNews();
    }

    /// <summary>Cheers a street that has been cleared for the first time.</summary>
    public void Cheer()
    {
        Parts.News.Active = false;
        Pass(Parts.Cleared, CheerSeconds, ref _cheerShow);
    }

    // Makes room for the players' news, which scroll through the same place.
    protected override void Tick(float seconds)
    {
        var room = GoodNews.GetInstance().IsOnScreen() ? NewsBandHeight : 0;
        LocalPosition += new Vector2(0, (room - LocalPosition.Y) * Math.Min(1, seconds * GlideRate));
    }

    private static bool BringsNewIdea(LevelTableData level) =>
        level.levelType == GameConstants.LEVEL_TYPE_MAIN
        && LevelCatalogue.Find(level.previousLevelID)?.levelTemplateName != level.levelTemplateName
        && LevelHelper.GetInstance() is { CurrentEpisodeMode: GameConstants.LEVEL_MODEL_SEQUENCE } helper
        && helper.LevelReminder.PassCount(level.levelID) == 0;

    // The two share one place, and the cheer for the last level comes first.
    private void ShowWaitingNews()
    {
        if (_newsSeconds > 0 && !Parts.Cleared.Active)
        {
            Pass(Parts.News, _newsSeconds, ref _newsShow);
            _newsSeconds = 0;
        }
    }

    private void Pass(Widget part, float seconds, ref Tween? running)
    {
        running?.Kill();
        part.Active = true;
        part.Alpha = 1;
        part.PopIn();
        running = part.TweenAlpha(0, 0.25f).WithDelay(seconds).Unscaled().OnComplete(() =>
        {
            part.Active = false;
            ShowWaitingNews();
        });
    }
}
