namespace Game.UI;

/// <summary>Keeps its node on another one; a widget can follow something on the field.</summary>
public sealed class UIFollowTarget : Component
{
    public Node? Target { get; set; }

    public Vector2 Shift { get; set; }

    protected override void OnLateUpdate()
    {
        if (Target.IsAlive())
        {
            var crossesOver = Node.OnCanvas && !Target.OnCanvas;
            Node.Position = (crossesOver && Camera.Main is { } camera ? camera.WorldToScreen(Target.Position) : Target.Position) + Shift;
        }
    }
}
