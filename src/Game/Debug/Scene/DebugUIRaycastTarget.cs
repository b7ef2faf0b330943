namespace Game.Debug;

/// <summary>A switch for whatever a scene wants to show of its touch targets; always off outside debug builds.</summary>
public sealed class DebugUIRaycastTarget : Component
{
    public bool Switch { get; set; }

    protected override void OnStart() => Switch &= GameConstants.DEBUG_MODEL;
}
