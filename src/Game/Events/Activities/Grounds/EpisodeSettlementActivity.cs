/*
 * Settles a level that was entered from an activity. On a win the reward is dropped at once, while
 * the window that shows it waits for the closing scene; on a loss the defeat window opens
 * directly. Both windows receive ReturnToTheGrounds, which relies on the bundle remembered when
 * this object was made.
 */
namespace Game.Events.Activities;

/// <summary>An activity's level: a win pays at once, and either way leads back to the activity's grounds.</summary>
[Settles(GameConstants.LEVEL_TYPE_ACTIVITY)]
public sealed class EpisodeSettlementActivity : EpisodeSettlementCommon
{
    // The calendar forgets which activity is played with the judgement.
    private readonly ActivityBundle? _bundle = ActivitySystem.GetInstance().curActivityBundle;

    [LevelStrip(GameConstants.LEVEL_TYPE_ACTIVITY)]
    internal static LevelStrip Describe(LevelTableData level) =>
        new(level.Name, LevelStrip.BarKind.Time, LevelHelper.GetInstance().WaveOfAll);

    public override void Init(Episode episode)
    {
        base.Init(episode);
        ShowDuringLevel<UIActivityLevelView>();
    }

    protected override void OnEpisodeSuccesss()
    {
        PlayVictory();
        // The drop happens before the delay, so the reward does not depend on the window being
        // opened.
        var won = DropSystem.GetInstance().Drop(ActivityConfig.LevelReward, CurrencyObtainPass.活动_战斗);
        Scope.After(DeathShowMilliseconds + ShowMilliseconds, () =>
        {
            Views.Open<UIActivityLevelAwardDisplayView>(new UIActivityLevelAwardDisplayModel(
                AmountOf(GameConstants.CURRENCY_TYPE_SCORE_IN_ACTIVITY), AmountOf(GameConstants.CURRENCY_TYPE_COIN_IN_ACTIVITY),
                ReturnToTheGrounds));
            Done();
        });

        // Adds up separate items of one currency, so 30 and 20 show as 50; a currency that did not
        // drop gives 0.
        int AmountOf(int currency) => won.Items.Where(item => item.ID == currency).Sum(item => item.Count32);
    }

    protected override void OnEpisodeFail()
    {
        ShowDefeatTip();
        ShowDefeatWindow(ReturnToTheGrounds);
        Done();
    }

    private void ReturnToTheGrounds()
    {
        // The activity may have ended during the level, or there may be no bundle; then no
        // activity view is opened.
        if (_bundle is { IsOpen: true })
        {
            Views.Open<UIActivityPlayView>(new UIActivityModel(_bundle));
        }
    }
}
