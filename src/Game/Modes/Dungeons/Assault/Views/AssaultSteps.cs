namespace Game.Modes.Dungeons;

/// <summary>The fifteen steps of an assault: done, at hand, or still ahead.</summary>
public sealed class AssaultSteps : Row
{
    private AssaultStepsComponents Parts => field ??= AssaultStepsComponents.Bind(this);

    public static string SpriteOf(int step, int completed) =>
        step <= completed ? "ui-stop-done" : step == completed + 1 ? "ui-stop-now" : "ui-stop-lock";

    public void Show(int completed) => Parts.Stops.Show(
        [.. Enumerable.Range(1, AssaultDungeonProxy.MaxProgressID)],
        (stop, step) => stop.Root.Show(SpriteOf(step, completed)));
}
