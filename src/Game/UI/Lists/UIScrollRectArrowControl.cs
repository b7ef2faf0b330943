namespace Game.UI;

/// <summary>On the parent of a scroll view: shows its children "arrowBack" and "arrowOn" only while there is more on that side.</summary>
public sealed class UIScrollRectArrowControl : Component
{
    private const float Slack = 8;

    private ScrollView? _view;

    protected override void OnLateUpdate()
    {
        if ((_view ??= Node.GetBelow<ScrollView>()) is { } view)
        {
            var axis = view.Horizontal ? 0 : 1;
            Node.Find("arrowBack")?.Active = view.Offset[axis] > Slack;
            Node.Find("arrowOn")?.Active = view.Offset[axis] < view.MaxOffset[axis] - Slack;
        }
    }
}
