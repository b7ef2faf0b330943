namespace Game.Modes.StarryBase;

/// <summary>A gate before the starry base, which has no behaviour and to which nothing leads.</summary>
public sealed class UIStarryBaseGateView : UIBaseView;
