namespace Game.Core;

/// <summary>Where game code signs up to contribute notifications when the game is paused.</summary>
public sealed class NativeNotificationHandler : BaseHandler<NativeNotificationHandler.DelMessageHandler>
{
    public delegate NotificationBody DelMessageHandler(NotificationBody body);
}
