namespace Game.Modes.Fishing;

/// <summary>A name with its value and, if it is about to change, the next one.</summary>
public sealed class FishValueLine : Image
{
    private FishValueLineComponents Parts => field ??= FishValueLineComponents.Bind(this);

    public void Show(string title, string value, string? next = null)
    {
        (Parts.Title.Text, Parts.Value.Text, Parts.Next.Text) = (title, value, next ?? "");
        Parts.Arrow.Active = Parts.Next.Active = next != null;
    }

    public void Show(FishingBonus bonus) => Show(bonus.Name, $"+{bonus.Text}");

    /// <summary>A task that has to be done first.</summary>
    public void ShowTask(int taskID, TaskModuleEnum module, bool isDone)
    {
        var checks = TaskSystem.GetInstance().TaskCheckFunction;
        checks.GetProgress(taskID, module, out var progress);
        Show(checks.GetDescOnPaper(taskID, module),
            isDone || module == TaskModuleEnum.FishTackleTask ? "" : progress);
        Parts.Tick.Active = isDone;
    }
}
