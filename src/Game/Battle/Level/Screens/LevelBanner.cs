using System.Numerics;

/// <summary>The news that passes over the street without stopping it: a new idea, a farewell, the rewards of a first win.</summary>
public sealed class LevelBanner : Widget
{
    private const float NewsSeconds = 3.2f;
    private const float RewardSeconds = 2.6f;
    private const float CardDelay = 0.1f;

    private Tween? _newsShow;
    private Tween? _rewardShow;

    private LevelBannerComponents Parts => field ??= LevelBannerComponents.Bind(this);

    /// <summary>Says what is special about a level that begins, if anything is.</summary>
    public void Announce(LevelTableData level)
    {
        bool isFarewell = level.levelType == GameConstants.LEVEL_TYPE_ANNIHILATION;
        if (!isFarewell && !BringsNewIdea(level))
        {
            Parts.News.Active = false;
            return;
        }

        Parts.Badge.Active = !isFarewell;
        Parts.NewsText.Wrap = isFarewell;
        Parts.NewsText.Key = isFarewell
            ? LevelCatalogue.Lands.GetTransitionsDesc(AnnihilationCache.GetInstance().ChangeLandTaskData.Current)
            : "street_" + level.levelTemplateName;
        Pass(Parts.News, isFarewell ? AnnihilationCache.ShowTime : NewsSeconds, ref _newsShow);
    }

    public void ShowRewards(DropResult rewards)
    {
        Parts.Cards.Show(rewards.Items, static (slot, item) => slot.Card.Show(item));
        for (int i = 0; i < Parts.Cards.Count; i++)
        {
            Parts.Cards[i].Card.Reveal((i + 1) * CardDelay, withSound: i == 0);
        }

        Pass(Parts.Rewards, RewardSeconds, ref _rewardShow);
        Tween.Timer(RewardSeconds / 2, () => FlyOut(rewards)).Unscaled().WithTarget(this);
    }

    private void FlyOut(DropResult rewards)
    {
        Vector2 source = Parts.Cards.Parent.WorldRect.Center;
        DropPerformer.PlayCurrencyPerformance(rewards.Items, source);
        DropPerformer.PlayItemPerformance(rewards.Items, source);
    }

    private static bool BringsNewIdea(LevelTableData level) =>
        level.levelType == GameConstants.LEVEL_TYPE_MAIN
        && LevelCatalogue.Find(level.previousLevelID)?.levelTemplateName != level.levelTemplateName
        && LevelHelper.GetInstance() is { CurrentEpisodeMode: GameConstants.LEVEL_MODEL_SEQUENCE } helper
        && helper.LevelReminder.PassCount(level.levelID) == 0;

    private static void Pass(Widget part, float seconds, ref Tween? running)
    {
        running?.Kill();
        part.Active = true;
        part.Alpha = 1;
        part.PopIn();
        running = part.TweenAlpha(0, 0.25f).WithDelay(seconds).Unscaled().OnComplete(() => part.Active = false);
    }
}
