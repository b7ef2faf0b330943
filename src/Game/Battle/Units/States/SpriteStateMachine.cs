using static Game.Battle.SpriteStateConstants;

namespace Game.Battle;

/// <summary>Decides whether a unit is walking in, fighting, held, playing its death show or finished.</summary>
public sealed class SpriteStateMachine() : StateMachine<BaseSprite>(StateID_Root)
{
    /// <summary>Lets the registered death show end, upon which the level removes the unit.</summary>
    public void AddEndState()
    {
        var dying = (SpriteDyingState)GetState(StateID_Dying)!;
        RegisterState(new State<BaseSprite>(StateID_End));
        dying.AddTransition(StateID_End, () => dying.IsOver);
    }
}
