namespace Game.Events.Fair;

/// <summary>The run to rank, and from outside the theme the way in.</summary>
public sealed class UIActivityThemeRankModel(RTSActivityThemeItemData run) : UIModel
{
    public RTSActivityThemeItemData Run { get; } = run;

    public Action? EnterEventButtonCB { get; init; }
}
