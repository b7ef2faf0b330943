namespace Game.Core;

/// <summary>Base of the singletons that an account switch never touches.</summary>
public abstract class CSingleton<T>
    where T : CSingleton<T>, new()
{
    public static T Instance => SingletonSlot<T>.Instance ?? SingletonSlot<T>.Create(static () => new T(), resetsWithUser: false);
}
