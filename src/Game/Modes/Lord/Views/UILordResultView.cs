namespace Game.Modes.Lord;

/// <summary>How a conquest, a revolt or a rescue ended.</summary>
public sealed class UILordResultView : UIFightResultView;
