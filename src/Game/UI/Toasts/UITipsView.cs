/*
 * Turns each MSG_UI_TIPSBAR_SHOW message into a toast. ReceiveTips listens from construction on,
 * opens the view and appends to _toasts, which therefore runs from oldest to newest.
 * UpdateFunction ages, lifts and fades the toasts until Retire hides their lines and stacks them
 * in _idle for reuse.
 */
namespace Game.UI;

/// <summary>Shows toasts: each stands for a moment, then rises and fades; a new one sends the standing one off at once.</summary>
public sealed class UITipsView : UIBaseView<UITipsComponents>
{
    private const float STAY_TIME = 1f;
    private const float RiseSeconds = 2f;
    private const float RiseHeight = 240;
    private const float LineHeight = 92;
    private const float UsualCentre = 620;
    private const float SignHeight = 60;

    private readonly List<Toast> _toasts = [];
    private readonly Stack<UITipsComponents.Line> _idle = [];
    private string _lastText = "";
    private double _lastTime;

    public IEnumerable<string> Shown => _toasts.Select(toast => toast.Line.Text.Text);

    public override UIModel? CreateSample()
    {
        ViewScope.After(1, UICommonTools.ShowNotEnoughGold);
        return null;
    }

    protected override void OnCtorFunction() => MSG_UI_TIPSBAR_SHOW.Listen(ViewScope, ReceiveTips);

    protected override void OnCloseFunction()
    {
        while (_toasts.Count > 0)
        {
            Retire(0);
        }
    }

    protected override void UpdateFunction(float deltaTime)
    {
        var lift = _toasts.Count == 0 ? 0 : FindLift();

        // Each toast keeps clear of the newer one below it, however fast they come.
        var floor = 0f;
        // Walks from the newest to the oldest, because each toast needs the height of the one
        // below it. Going backwards also lets Retire remove an entry without skipping another.
        for (var i = _toasts.Count - 1; i >= 0; i--)
        {
            var toast = _toasts[i];
            toast.Age += Time.UnscaledDelta;
            // Runs from 0 to 1 after the standing time: 0 at an age of 1 second, 0.5 at 2, and 1
            // at 3, when the toast retires.
            var risen = Math.Max(0, toast.Age - STAY_TIME) / RiseSeconds;
            // The higher of two values counts: the toast's own rise, or the push from below, which
            // climbs at 960 units a second and stops at the floor. The newest has a floor of 0 and
            // so only rises by itself.
            toast.Height = Math.Max(risen * RiseHeight, Math.Min(floor, toast.Height + RiseHeight * 4 * Time.UnscaledDelta));
            floor = toast.Height + LineHeight;
            toast.Line.Root.LocalPosition = new Vector2(0, -toast.Height - lift);
            toast.Line.Root.Alpha = 1 - risen;
            if (risen >= 1)
            {
                Retire(i);
            }
        }
    }

    private void ReceiveTips(string text)
    {
        // Drops a repeat of the last text within a second of its showing. A dropped repeat does
        // not renew that second, and another text in between lets the first one through again.
        if (text.Length == 0 || (text == _lastText && Time.RealTime - _lastTime <= STAY_TIME))
        {
            return;
        }

        (_lastText, _lastTime) = (text, Time.RealTime);
        UIManager.GetInstance().Open<UITipsView>();
        if (_toasts is [.., var newest])
        {
            // Ends the standing time of the previous toast at once; one that is already rising
            // keeps its age.
            newest.Age = Math.Max(newest.Age, STAY_TIME);
        }

        var line = _idle.TryPop(out var idle) ? idle : UITipsComponents.Line.Create(Ui.Lines.Parent);
        line.Text.Text = text;
        // A reused line comes back hidden and faded, so its state is set anew.
        line.Root.Active = true;
        line.Root.Alpha = 1;
        line.Root.LocalPosition = Vector2.Zero;
        line.Root.MoveToLast();
        line.Root.PopIn();
        _toasts.Add(new Toast(line));
        UIManager.GetInstance().PlayOneShot("toast");
    }

    // A toast that would lie across the sign of the window in front stands above it.
    private static float FindLift()
    {
        var edge = UIManager.GetInstance().ActiveViews
            .LastOrDefault(view => view is { UIPanelState: UIPanelState.Open, UIPanelLayer: UIPanelLayer.PopUp })
            ?.Root?.GetBelow<Window>()?.WorldRect.Y;
        var (top, bottom) = (UsualCentre - (LineHeight / 2), UsualCentre + (LineHeight / 2));
        // The toast's usual band runs from 574 to 666. A window edge at 650 has its sign from 590,
        // which gives a lift of 76; an edge at 800 is clear of the band and gives 0.
        return edge is { } y && y - SignHeight < bottom && y + SignHeight > top ? bottom - (y - SignHeight) : 0;
    }

    private void Retire(int index)
    {
        _toasts[index].Line.Root.Active = false;
        _idle.Push(_toasts[index].Line);
        _toasts.RemoveAt(index);
    }

    private sealed class Toast(UITipsComponents.Line line)
    {
        public UITipsComponents.Line Line => line;
        public float Age { get; set; }
        public float Height { get; set; }
    }
}
