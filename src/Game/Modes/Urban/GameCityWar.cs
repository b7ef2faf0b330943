using static Game.Config.GameConstants;

namespace Game.Modes.Urban;

/// <summary>
/// The map of an urban chapter. Its battles are played by the main level; it is entered with the one the player comes back from, if any.
/// </summary>
public sealed class GameCityWar(GameControl owner) : ModeState(GAME_STATE_CITYWAR, owner)
{
    /// <summary>The judgement of a battle that the player left.</summary>
    public const int GivenUp = -1;

    public override void ListenForEntry(GameLevel level)
    {
        var battle = level.Contexts as CitywarContexts;
        MSG_GAMESTATE_GOTO_CITYWAR.Listen(level.Scope, () => level.GoBehindCutScene(this, battle));
        MSG_GAMESTATE_GOTO_CITYWAR_JUDGE.Listen(level.Scope, judge =>
        {
            battle?.judge = judge;
            level.GoBehindCutScene(this, battle);
        });
    }

    public override void BindStateTransiform() => AddTransition(GAME_STATE_LEVEL, MSG_GAMESTATE_TRANS_2_LEVEL);

    protected override void Enter(object? parameter)
    {
        MSG_GAMESTATE_GOTO_SLIME_WAR.Listen(Scope, EnterIntoSlimeWar);
        base.Enter(parameter);
    }

    private void EnterIntoSlimeWar(int levelID, int articleID, List<int> roles) =>
        Request(GAME_STATE_LEVEL, new CitywarContexts { levelID = levelID, articleID = articleID, chooseRoles = roles });
}
