namespace Engine;

// Scripted input goes through the same queue and hit test as a player's, so a covered button cannot be tapped.
public sealed partial class HeadlessHost
{
    /// <summary>The topmost active widget of that name; "view/button" looks for the second name anywhere below the first.</summary>
    public Widget? FindWidget(string path) => CanvasRoot.Main.FindShown(path);

    public T Require<T>(string path) where T : class =>
        FindWidget(path)?.Get<T>() ?? throw new InvalidOperationException($"No {typeof(T).Name} '{path}' is showing.");

    /// <summary>The text of a label, or of the first label in a widget.</summary>
    public string TextOf(string path) => Require<Widget>(path).GetBelow<Label>()?.Text ?? "";

    public void Tap(string path) => Tap(Require<Widget>(path));

    /// <summary>Taps the middle of a widget, and fails if something else would get the tap.</summary>
    public void Tap(Widget widget)
    {
        WaitToAct(() => widget.WorldRect.Center);
        var point = widget.WorldRect.Center;
        var target = CanvasRoot.Main.Pointer.PressTargetAt(point);
        if (target is null || !(target.IsBelow(widget) || widget.IsBelow(target)))
        {
            throw new InvalidOperationException($"A tap on {widget} {WhatTakes(point, target)}.");
        }

        Tap(point);
    }

    public void Tap(Vector2 point)
    {
        WaitToAct(() => point);
        TapHastily(point);
    }

    /// <summary>Taps a place several times in a row, whatever has come to lie there meanwhile.</summary>
    public void TapHastily(string path, int taps = 2, double interval = 0.2) =>
        TapHastily(Require<Widget>(path).WorldRect.Center, taps, interval);

    public void TapHastily(Vector2 point, int taps = 1, double interval = 0.2)
    {
        for (var tap = 0; tap < taps; tap++)
        {
            Advance(tap == 0 ? 0 : interval - FrameSeconds);
            Input.Post(new InputEvent(InputKind.PointerDown, point));
            Send(new InputEvent(InputKind.PointerUp, point));
        }
    }

    public void Hold(Widget widget, double seconds)
    {
        WaitToAct(() => widget.WorldRect.Center);
        var point = widget.WorldRect.Center;
        Send(new InputEvent(InputKind.PointerDown, point));
        Advance(seconds);
        Send(new InputEvent(InputKind.PointerUp, point));
    }

    public void Drag(Vector2 from, Vector2 to, int frames = 8)
    {
        Send(new InputEvent(InputKind.PointerDown, from));
        for (var frame = 1; frame <= frames; frame++)
        {
            Send(new InputEvent(InputKind.PointerMove, Vector2.Lerp(from, to, frame / (float)frames)));
        }

        Send(new InputEvent(InputKind.PointerUp, to));
    }

    /// <summary>Two fingers, side by side around a point, that change their distance and lift.</summary>
    public void Pinch(Vector2 middle, float from, float to, int frames = 8)
    {
        Touch(InputKind.PointerDown, from);
        for (var frame = 1; frame <= frames; frame++)
        {
            Touch(InputKind.PointerMove, float.Lerp(from, to, frame / (float)frames));
        }

        Touch(InputKind.PointerUp, to);

        void Touch(InputKind kind, float distance)
        {
            Send(new InputEvent(kind, middle - new Vector2(distance / 2, 0)));
            Send(new InputEvent(kind, middle + new Vector2(distance / 2, 0), Finger: 1));
        }
    }

    public void TurnWheel(Vector2 point, float notches) => Send(new InputEvent(InputKind.Wheel, point, notches));

    public void Press(Key key, bool shift = false) => Send(new InputEvent(InputKind.Key, Key: key, Shift: shift));

    public void Type(string text) => Send(new InputEvent(InputKind.Text, Text: text));

    private static string WhatTakes(Vector2 point, Widget? target) =>
        target is not null ? $"goes to {target}"
        : CanvasRoot.Main.HitTest(point) is { } keeper ? $"goes to nothing, because {keeper} lets none through"
        : $"goes to nothing, because there is nothing at {point}";

    // A player looks at what has appeared before tapping it.
    private void WaitToAct(Func<Vector2> point)
    {
        while (CanvasRoot.Main.Pointer.IsSpent(point()))
        {
            Step();
        }
    }

    private void Send(InputEvent input)
    {
        Input.Post(input);
        Step();
    }
}
