namespace Game.Meta;

/// <summary>An event's pass, the hero who presents it, and the seconds that the event has left.</summary>
public sealed class UIEventPassModel(EventPass pass, int hostRoleID, Func<long> secondsLeft) : UIModel
{
    public EventPass Pass { get; } = pass;

    public int HostRoleID { get; } = hostRoleID;

    public Func<long> SecondsLeft { get; } = secondsLeft;
}
