namespace Game.Guides;

/// <summary>One step of a guide. Which columns count depends on its <see cref="ContentType"/>.</summary>
[Table("tutorial_steps")]
public sealed record TutorialStep(
    int ID,
    int NextID,
    TutorialStep.Content ContentType,
    float WaitTime,
    bool IsPause,
    bool IsReturnToMainView,
    bool SavePoint,
    string RelateId,
    [Field("first_event")] TutorialStep.EventType FirstEvent,
    [Field("first_event_args")] int FirstEventArgs,
    int ControlID,
    TutorialStep.Click ClickType,
    [Field("UILocation")] TutorialStep.Side Location,
    int OffsetX,
    int OffsetY,
    bool Focus,
    string MaskRes,
    string MaskEffect,
    string PageTextKey,
    string Information,
    string Parameter,
    string ViewId)
{
    public enum Content
    {
        CLICK_AREA = 1,
        IMAGE_TEXT = 2,
        SOFT_TIP = 3,
        OPEN_VIEW = 4,
    }

    public enum Click
    {
        AREA = 0,
        BUTTON = 1,
        TOGGLE = 2,
        SCREEN = 3,
    }

    /// <summary>Where the hand comes from that points at the control.</summary>
    public enum Side
    {
        NONE = 0,
        UP = 1,
        DOWN = 2,
        LEFT = 3,
        RIGHT = 4,
    }

    public enum EventType
    {
        None = -1,
        UIDrag = 1,
        UISubOpen = 2,
    }

    public bool IsLast => NextID == -1;

    /// <summary>The view that holds the control (or the dock, which moves between views), then widget names.</summary>
    public string ControlPath => TableDatas.TryGetRow("tutorial_controls", ControlID, out var row) ? row.Text("Path") : "";

    public UIBaseView? OpenView =>
        ControlPath.Split('/')[0] is var name && UIManager.GetInstance().PanelIsOpen(name)
            ? UIManager.GetInstance().GetPanelView(name)
            : null;

    public Widget? FindControl() => CanvasRoot.Main.FindShown(ControlPath);
}
