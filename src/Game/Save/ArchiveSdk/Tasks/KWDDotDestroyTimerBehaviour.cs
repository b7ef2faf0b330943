/*
 * Calls one action per frame from a node with a fixed name; Register creates that node only if
 * none exists, so a later action is ignored.
 */
namespace Game.Save;

/// <summary>Ticks the timers that outlast a scene.</summary>
public sealed class KWDDotDestroyTimerBehaviour : Component
{
    private const string NodeName = "KWDTimerDotDestroy";

    private Action? _frameUpdateAction;

    public static void Register(Action frameUpdateAction)
    {
        if (Stage.Root.Find(NodeName) == null)
        {
            new Node(NodeName).Add<KWDDotDestroyTimerBehaviour>()._frameUpdateAction = frameUpdateAction;
        }
    }

    protected override void OnUpdate() => _frameUpdateAction?.Invoke();
}
