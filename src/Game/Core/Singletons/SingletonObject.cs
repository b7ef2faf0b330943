namespace Game.Core;

/// <summary>Base of every system, proxy and manager. One that implements <see cref="IChangeUser"/> is reset at each logout.</summary>
/// <remarks>
/// The constructor must not ask for its own instance. An <see cref="IDisposable"/> one is disposed when the game shuts down.
/// </remarks>
public abstract class SingletonObject<T>
    where T : SingletonObject<T>, new()
{
    public static T GetInstance() => SingletonSlot<T>.Instance ?? SingletonSlot<T>.Create(static () => new T(), resetsWithUser: true);

    /// <summary>Drops the instance; the next <see cref="GetInstance"/> makes a new one.</summary>
    public void Destroy() => SingletonSlot<T>.Empty();
}
