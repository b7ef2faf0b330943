using System.Numerics;

namespace Game.Battle;

/// <summary>The news that passes over the street without stopping it: a new idea, or the rewards of a first win.</summary>
public sealed class LevelBanner : Widget
{
    private const float NewsSeconds = 3.2f;
    private const float RewardSeconds = 2.6f;
    private const float CardDelay = 0.1f;

    // How long the news that waits for its turn will stay; 0 without any.
    private float _newsSeconds;
    private Tween? _newsShow;
    private Tween? _rewardShow;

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

    public void ShowRewards(DropResult rewards)
    {
        Parts.News.Active = false;
        Parts.Cards.Show(rewards.Items, static (slot, item) => slot.Card.Show(item));
        for (var i = 0; i < Parts.Cards.Count; i++)
        {
            Parts.Cards[i].Card.Reveal((i + 1) * CardDelay, withSound: i == 0);
        }

        Pass(Parts.Rewards, RewardSeconds, ref _rewardShow);
        Tween.Timer(RewardSeconds / 2, () => FlyOut(rewards)).Unscaled().WithTarget(this);
    }

    private void FlyOut(DropResult rewards)
    {
        // They fly on top of everything, so not across a screen that covers the street.
        if (!UIManager.GetInstance().IsAtMainViewScene())
        {
            return;
        }

        var source = Parts.Cards.Parent.WorldRect.Center;
        DropPerformer.PlayCurrencyPerformance(rewards.Items, source);
        DropPerformer.PlayItemPerformance(rewards.Items, source);
    }

    private static bool BringsNewIdea(LevelTableData level) =>
        level.levelType == GameConstants.LEVEL_TYPE_MAIN
        && LevelCatalogue.Find(level.previousLevelID)?.levelTemplateName != level.levelTemplateName
        && LevelHelper.GetInstance() is { CurrentEpisodeMode: GameConstants.LEVEL_MODEL_SEQUENCE } helper
        && helper.LevelReminder.PassCount(level.levelID) == 0;

    // The two share one place, and the rewards of the last level come first.
    private void ShowWaitingNews()
    {
        if (_newsSeconds > 0 && !Parts.Rewards.Active)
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
