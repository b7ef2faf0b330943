/*
 * Draws one goal row: Show sets the text, the reward and the parts that belong to the status, and
 * ShowProgress fills the bar separately.
 */
using static Game.Meta.TaskStatusEnum;

namespace Game.Events.Sprint;

/// <summary>A task or a round of a sprint, with its progress and its reward.</summary>
public sealed class SprintGoalRow : Image
{
    private SprintGoalRowComponents Parts => field ??= SprintGoalRowComponents.Bind(this);

    public void Show(string text, int dropID, TaskStatusEnum status, Action collect)
    {
        Parts.Text.Text = text;
        Parts.Rewards.ShowDrop(dropID);
        Parts.Glow.Active = Parts.Collect.Active = Parts.Redpoint.ActiveValue = status == Completed;
        Parts.Waiting.Active = status == Processing;
        Parts.Received.Active = status == Collected;
        Parts.Collect.Clicked.Set(collect);
    }

    /// <summary>
    /// Only the bar is held between 0 and 1: a share of 1.4 just fills it, and the label keeps its
    /// own numbers.
    /// </summary>
    public void ShowProgress(float share, string label) => (Parts.Bar.Value, Parts.BarText.Text) = (Math.Clamp(share, 0, 1), label);
}
