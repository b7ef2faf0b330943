namespace Game.Assets;

/// <summary>A stand-in whose calls reach the component at once, or in their order as soon as the node arrives.</summary>
public abstract class AsyncComponent<TComponent>(AsyncGameObject owner) : AsyncComponent(owner)
    where TComponent : Component
{
    public override Type type => typeof(TComponent);

    /// <summary>Null until the node arrives, and if it has no such component.</summary>
    protected TComponent? Component { get; set; }

    internal override void SelfComponentValid() => Component = gameObject.gameObject?.Get<TComponent>();

    internal override void AddToNode()
    {
        if (gameObject.gameObject is { } node && node.Get<TComponent>() == null)
        {
            Component = node.Add(Make());
        }
    }

    protected virtual TComponent Make() => Activator.CreateInstance<TComponent>();

    /// <summary>Takes the arguments apart from the action, so that nothing is allocated once the node is there.</summary>
    protected void Call<T>(Action<TComponent, T> action, T arguments)
    {
        if (!isDone)
        {
            Keep(action, arguments);
        }
        else if (Component != null)
        {
            action(Component, arguments);
        }
    }

    private void Keep<T>(Action<TComponent, T> action, T arguments) => AddCall(() => Call(action, arguments));
}
