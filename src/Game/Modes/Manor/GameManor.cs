/*
 * Connects the board with the states around it. While a level runs, it listens for the messages
 * that lead to the board; while the board is open, it listens for those that lead to a story or a
 * fight. A fight takes the period's ID along in its ManorContexts, and the same object comes back
 * as the outcome of the next visit.
 */
using static Game.Config.GameConstants;

namespace Game.Modes.Manor;

/// <summary>The manor's board, entered with a <see cref="GameManorParameter"/>.</summary>
public sealed class GameManor(GameControl owner) : ModeState(GAME_STATE_MANOR, owner)
{
    public override void ListenForEntry(GameLevel level)
    {
        var battle = level.Contexts as ManorContexts;
        MSG_GAMESTATE_GOTO_MANOR.Listen(level.Scope, visit => level.GoBehindCutScene(this, visit));
        MSG_GAMESTATE_GOTO_MANOR_JUDGE.Listen(level.Scope, judge =>
        {
            // The period changed during the fight, so its board is gone: the level is left without
            // a visit to the manor.
            if (battle != null && battle.activityID != ManorProxy.CurrentStorageHelper.ActivityID)
            {
                MSG_LEVEL_TRY_EXIT.Post();
                return;
            }

            // A level without ManorContexts has no battle to judge; the visit below then takes the
            // current period and no outcome.
            battle?.judge = judge;
            level.GoBehindCutScene(this, new GameManorParameter(battle?.activityID ?? ManorProxy.CurrentStorageHelper.ActivityID, battle));
        });
    }

    public override void BindStateTransiform()
    {
        AddTransition(GAME_STATE_LEVEL, MSG_GAMESTATE_TRANS_2_LEVEL);
        AddRequestedTransition(GAME_STATE_STORY);
    }

    protected override void Enter(object? parameter)
    {
        var visit = (GameManorParameter)parameter!;
        MSG_GAMESTATE_GOTO_STORY.Listen(Scope, fight => Request(GAME_STATE_STORY, fight));
        MSG_GAMESTATE_GOTO_SLIME_MANOR_WAR.Listen(Scope, (levelID, articleID, roles) => Request(
            GAME_STATE_LEVEL,
            new ManorContexts { activityID = visit.activityID, levelID = levelID, articleID = articleID, chooseRoles = roles }));
        MSG_MANOR_ACTIVITY_CLOSE.Listen(Scope, activityID =>
        {
            // A close that names another period leaves this visit alone.
            if (activityID == visit.activityID)
            {
                ShowEndNotice();
            }
        });
        // Comes after the listeners, so that a close posted while the board opens, as
        // ManorMapSystem.Open does for an outdated period, is heard.
        base.Enter(visit);
    }
}
