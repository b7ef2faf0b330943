namespace Game.Save;

/// <summary>Ticks the timers of the current scene, and ends them when its node is destroyed.</summary>
public sealed class KWDAutoDestroyTimerBehaviour : Component
{
    public const string NodeName = "KWDTimerAutoDestroy";

    private Action? _frameUpdateAction;
    private Action? _destroyAction;

    public static void Register(Action frameUpdateAction, Action destroyAction)
    {
        if (Stage.Root.Find(NodeName) == null)
        {
            var driver = new Node(NodeName).Add<KWDAutoDestroyTimerBehaviour>();
            (driver._frameUpdateAction, driver._destroyAction) = (frameUpdateAction, destroyAction);
        }
    }

    protected override void OnUpdate() => _frameUpdateAction?.Invoke();

    protected override void OnDestroy() => _destroyAction?.Invoke();
}
