/*
 * Supplies the shared running screen with the manor's attackers. Giving up records the event, then
 * pauses the episode and only then posts the move to the judging state, with -1 as its result.
 */
namespace Game.Modes.Manor;

/// <summary>The team during a battle of the manor's ladder.</summary>
public sealed class UIManorRunningView : UITeamRunningView
{
    private const int GivenUp = -1;

    protected override IReadOnlyList<int> Team => [.. ManorProxy.CurrentStorageHelper.AttackRoleIDs];

    protected override bool AsksBeforeLeaving => true;

    protected override bool ShowsNames => true;

    protected override void GiveUp()
    {
        BIEventHelper.SendManorBattleEvent(ManorBuildingChallenge.Offered.ID, BIEventHelper.ManorBattleGivenUp);
        MSG_EPISODE_PAUSE.Post(true);
        MSG_GAMESTATE_GOTO_MANOR_JUDGE.Post(GivenUp);
    }
}
