namespace Game.Core;

/// <summary>The identity of one message of <see cref="ENUM_MSG_TYPE"/>.</summary>
public class MessageId(int id)
{
    public int Id { get; } = id;
}

/// <summary>A message whose listeners have a declared signature, so that a mismatch does not compile.</summary>
public abstract class MessageId<TListener>(int id) : MessageId(id)
    where TListener : Delegate
{
    protected TListener? Listeners => GameNotifycation.GetInstance().ListenersOf(this);

    /// <summary>Calls <paramref name="listener"/> for every post until <paramref name="owner"/> ends.</summary>
    public void Listen(Scope owner, TListener listener) => GameNotifycation.GetInstance().AddEventListener(this, listener, owner);
}
