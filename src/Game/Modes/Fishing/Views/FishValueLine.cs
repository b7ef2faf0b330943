namespace Game.Modes.Fishing;

/// <summary>A name with its value and, if it is about to change, the next one.</summary>
public sealed class FishValueLine : Image
{
    private const float ShineSeconds = 1;

    private FishValueLineComponents Parts => field ??= FishValueLineComponents.Bind(this);

    public void Show(string title, string value, string? next = null, string icon = "")
    {
        Parts.Icon.Show(icon);
        Parts.Icon.Active = icon != "";
        (Parts.Title.Text, Parts.Value.Text, Parts.Next.Text) = (title, value, next ?? "");
        Parts.Arrow.Active = Parts.Next.Active = !string.IsNullOrEmpty(next);
    }

    public void Show(FishingBonus bonus, string? value = null) => Show(bonus.Name, value ?? $"+{bonus.Text}", icon: bonus.Icon);

    public void Show(TackleProperty property) =>
        Show(property.Bonus.Name, property.Bonus.Text, property.Next, property.Bonus.Icon);

    /// <summary>A task that has to be done first.</summary>
    public void ShowTask(int taskID, TaskModuleEnum module, bool isDone)
    {
        var checks = TaskSystem.GetInstance().TaskCheckFunction;
        checks.GetProgress(taskID, module, out var progress);
        Show(checks.GetDescOnPaper(taskID, module),
            isDone || module == TaskModuleEnum.FishTackleTask ? "" : progress);
        Parts.Tick.Active = isDone;
    }

    /// <summary>Lights the row up for a moment, because its value has grown.</summary>
    public void Shine()
    {
        (Parts.Shine.Active, Parts.Shine.Alpha) = (true, 1);
        Parts.Shine.TweenAlpha(0, ShineSeconds).OnComplete(() => Parts.Shine.Active = false);
        Parts.Value.Bump();
    }
}
