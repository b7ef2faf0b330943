/*
 * Ties the manor to the level: the level's stay listens for the visit message, while the manor's
 * own stay listens for fights and closing activities.
 */
using static GameConstants;

/// <summary>The manor's board, entered with a <see cref="GameManorParameter"/>.</summary>
public sealed class GameManor(GameControl owner) : ModeState(GAME_STATE_MANOR, owner)
{
    public override void ListenForEntry(GameLevel level) =>
        MSG_GAMESTATE_GOTO_MANOR.Listen(level.Scope, visit => level.GoBehindCutScene(this, visit));

    public override void BindStateTransiform()
    {
        AddTransition(GAME_STATE_LEVEL, MSG_GAMESTATE_TRANS_2_LEVEL);
        AddRequestedTransition(GAME_STATE_STORY);
    }

    protected override void Enter(object? parameter)
    {
        var visit = (GameManorParameter)parameter!;
        // Both listeners belong to this stay's scope, so they end with it and are added anew on
        // entry.
        MSG_GAMESTATE_GOTO_STORY.Listen(Scope, fight => Request(GAME_STATE_STORY, fight));
        MSG_MANOR_ACTIVITY_CLOSE.Listen(Scope, activityID =>
        {
            // Closing any activity other than the visited one is ignored.
            if (activityID == visit.activityID)
            {
                ShowEndNotice();
            }
        });
        base.Enter(visit);
    }
}
