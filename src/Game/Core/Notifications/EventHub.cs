namespace Game.Core;

/// <summary>The hooks through which game code contributes to the platform's services.</summary>
public sealed class EventHub
{
    public NativeNotificationHandler notificationHandler { get; } = new();
}
