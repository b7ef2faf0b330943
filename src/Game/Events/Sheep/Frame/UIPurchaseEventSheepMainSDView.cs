namespace Game.Events.Sheep;

/// <summary>The hub of the sheep event at Christmas.</summary>
public sealed class UIPurchaseEventSheepMainSDView : UIPurchaseEventSheepMainView;
