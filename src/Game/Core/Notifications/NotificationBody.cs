namespace Game.Core;

/// <summary>The notifications of one content listener.</summary>
public sealed class NotificationBody
{
    public List<NotificationMessage> Msgs { get; } = [];

    public void Clear() => Msgs.Clear();
}
