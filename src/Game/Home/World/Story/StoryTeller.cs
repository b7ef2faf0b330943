namespace Game.Home;

/// <summary>Knows which dialogue belongs to which level, and has each played once.</summary>
public sealed class StoryTeller : SingletonObject<StoryTeller>
{
    /// <summary>Set for runs with nobody at the controls, which a dialogue would hold up for ever.</summary>
    public bool IsMuted { get; set; }

    /// <summary>The dialogue that a level still has to tell, if any; closing it marks it as played.</summary>
    public UIWorldPlotModel? FindUnplayed(int levelID) =>
        !IsMuted && TableDatas.TryGetRow("story_level", levelID, out var row) && row.TryGetField("StroyID", out int group)
        && !WorldMapProxy.GetInstance().HasPlayedStory(levelID)
            ? new UIWorldPlotModel(group, () => WorldMapProxy.GetInstance().MarkStoryPlayed(levelID))
            : null;

    // Not while the street prepares, when the pop-ups of a login are still to open below it.
    internal void OnLevelStage(int levelID, int stage)
    {
        if (stage == GameConstants.LEVEL_ARE_STAGE_COMMENCES && LevelHelper.GetInstance().AreaData?.index == 0
            && FindUnplayed(levelID) is { } story && !IsOpenOrWaiting(story.storyGroupID))
        {
            UIManager.GetInstance().Open_WaitUntilReturnToMainViewScene(nameof(UIWorldPlotView), story);
        }
    }

    private static bool IsOpenOrWaiting(int group)
    {
        var views = UIManager.GetInstance();
        views.IsExistInQueue_of_WaitUntilReturnToMainViewScene(nameof(UIWorldPlotView), out var stories);
        if (views.GetPanelView<UIWorldPlotView>() is { IsOpen: true } open)
        {
            stories.Add(open.Model);
        }

        return stories.OfType<UIWorldPlotModel>().Any(story => story.storyGroupID == group);
    }
}
