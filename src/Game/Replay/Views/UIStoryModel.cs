/*
 * Carries the report that UIStoryRunningView reads when it begins.
 */
namespace Game.Replay;

public sealed class UIStoryModel(StoryReport report) : UIModel
{
    public StoryReport storyReport { get; } = report;
}
