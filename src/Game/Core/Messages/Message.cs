using static Game.Core.GameNotifycation;

namespace Game.Core;

/// <summary>A message with no arguments.</summary>
public sealed class Message(int id) : MessageId<NotifycationDelegate>(id)
{
    public void Post() => Listeners?.Invoke();
}

/// <summary>A message with one argument.</summary>
public sealed class Message<T1>(int id) : MessageId<NotifycationDelegate<T1>>(id)
{
    public void Post(T1 arg1) => Listeners?.Invoke(arg1);
}

/// <summary>A message with two arguments.</summary>
public sealed class Message<T1, T2>(int id) : MessageId<NotifycationDelegate<T1, T2>>(id)
{
    public void Post(T1 arg1, T2 arg2) => Listeners?.Invoke(arg1, arg2);
}

/// <summary>A message with three arguments.</summary>
public sealed class Message<T1, T2, T3>(int id) : MessageId<NotifycationDelegate<T1, T2, T3>>(id)
{
    public void Post(T1 arg1, T2 arg2, T3 arg3) => Listeners?.Invoke(arg1, arg2, arg3);
}

/// <summary>A message with four arguments.</summary>
public sealed class Message<T1, T2, T3, T4>(int id) : MessageId<NotifycationDelegate<T1, T2, T3, T4>>(id)
{
    public void Post(T1 arg1, T2 arg2, T3 arg3, T4 arg4) => Listeners?.Invoke(arg1, arg2, arg3, arg4);
}

/// <summary>A message with five arguments.</summary>
public sealed class Message<T1, T2, T3, T4, T5>(int id) : MessageId<NotifycationDelegate<T1, T2, T3, T4, T5>>(id)
{
    public void Post(T1 arg1, T2 arg2, T3 arg3, T4 arg4, T5 arg5) => Listeners?.Invoke(arg1, arg2, arg3, arg4, arg5);
}
