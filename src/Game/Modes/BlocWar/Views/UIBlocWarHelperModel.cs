namespace Game.Modes.BlocWar;

/// <summary>A page of the rules: 1 for the war, 2 for the training.</summary>
public sealed class UIBlocWarHelperModel(int type = 1) : UIModel
{
    public int Type { get; } = type;
}
