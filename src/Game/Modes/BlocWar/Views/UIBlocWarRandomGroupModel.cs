namespace Game.Modes.BlocWar;

/// <summary>What happens once the player has seen their faction.</summary>
public sealed class UIBlocWarRandomGroupModel(Action callback) : UIModel
{
    public Action callback { get; } = callback;
}
