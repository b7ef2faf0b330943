namespace Game.Meta;

/// <summary>Opens a season's screen through the pop-up queue at login.</summary>
public sealed class UIPassModel : UIModel;
