/*
 * Settles a manor battle and sends the player back to the board. A win pays the offered rung and
 * leaves the spoils in the level's ManorContexts, which travel back as the outcome that
 * ManorMapSystem shows on its return. Both outcomes then report the battle and, after a pause,
 * post the judge message that GameManor listens for during the level.
 */
namespace Game.Modes.Manor;

/// <summary>A battle of the manor's ladder. It never finishes by itself: the way back to the board ends the level.</summary>
[Settles(GameConstants.LEVEL_TYPE_MANOR)]
public sealed class EpisodeSettlementManor : EpisodeSettlementCommon
{
    protected override int Period => Record.ActivityID;

    private static ManorProxy.Helper Record => ManorProxy.CurrentStorageHelper;

    [LevelStrip(GameConstants.LEVEL_TYPE_MANOR)]
    internal static LevelStrip Describe(LevelTableData level) => new(level.Name);

    public override void Init(Episode episode)
    {
        base.Init(episode);
        ShowDuringLevel<UIManorRunningView>();
    }

    protected override void OnEpisodeSuccesss()
    {
        PlayVictory();
        // Read once, before the count of beaten levels goes up, so that the payment and the
        // reported ID belong to the same rung.
        var rung = ManorBuildingChallenge.Offered;
        var spoils = rung.Pay(ManorPurse.Pass);
        Record.AddChallengedLevel(1);
        (GameControl.State<GameLevel>().Contexts as ManorContexts)?.Spoils = spoils;
        GotoManorWithJudge(GameConstants.LEVEL_ARE_JUDGE_SUCCESS, rung.ID, BIEventHelper.ManorBattleWon);
    }

    protected override void OnEpisodeFail()
    {
        ShowDefeatTip();
        GotoManorWithJudge(GameConstants.LEVEL_ARE_JUDGE_FAIL, ManorBuildingChallenge.Offered.ID, BIEventHelper.ManorBattleLost);
    }

    private void GotoManorWithJudge(int judge, int level, int result)
    {
        BIEventHelper.SendManorBattleEvent(level, result);
        // The delay leaves the victory or defeat display on screen before the cut scene.
        Scope.After(ShowMilliseconds, () => MSG_GAMESTATE_GOTO_MANOR_JUDGE.Post(judge));
    }
}
