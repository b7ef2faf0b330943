namespace Game.Home;

/// <summary>A group of table "Story", and what to do when its dialogue has closed.</summary>
public sealed class UIWorldPlotModel(int storyGroupID, Action? callback = null) : UIModel
{
    public int storyGroupID { get; } = storyGroupID;

    public Action? callback { get; } = callback;
}
