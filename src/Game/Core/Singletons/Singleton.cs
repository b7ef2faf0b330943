namespace Game.Core;

/// <summary>Base of the singletons that are components of the root node.</summary>
public abstract class Singleton<T> : Component
    where T : Singleton<T>, new()
{
    private const string RootName = "GameRoot";

    public static T Instance => SingletonSlot<T>.Instance ?? SingletonSlot<T>.Create(static () => game.GetOrAdd<T>(), resetsWithUser: true);

    public static Node game => Stage.Root.Find(RootName) ?? new Node(RootName, Stage.Root);
}
