namespace Game.Modes.Manor;

/// <summary>The square that a pop-up is about.</summary>
public sealed class UIManorSquareModel(RTSManorItem square) : UIModel
{
    public RTSManorItem Square { get; } = square;
}
