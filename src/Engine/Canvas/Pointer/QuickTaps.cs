namespace Engine.Canvas;

/// <summary>
/// Keeps a double tap or burst for the control that its first tap hit, whatever has come to lie there since, and lets a grave control rest
/// there until the player can have read it. A press of the enter key counts as a tap, wherever the finger was.
/// </summary>
internal sealed class QuickTaps
{
    private const double SpanSeconds = 0.45;
    private const double RestSeconds = 1.2;
    private const double LongestMissSeconds = 2;
    private const double RepeatSeconds = 5;
    private const float FingerWidth = 60;

    private static readonly Vector2 Nowhere = new(float.PositiveInfinity);

    private Control _control;
    private Control _missed;
    private Moment _hit;
    private Moment _firstMiss;
    private Moment _last = Moment.LongAgo;
    private bool _hasReadList;
    private bool _wasRefused;
    private (Control Control, int Purchase, Vector2? Point, Moment Time) _bought;

    // Null after a key, which lies beneath everything.
    private Vector2? _point = Nowhere;

    /// <summary>Whether a tap at this place, or of the key, still belongs to the ones before it.</summary>
    public bool GoOnAt(Vector2? point) =>
        _last.Age < SpanSeconds && (point is not { } here || _point is not { } last || Vector2.Distance(here, last) < FingerWidth);

    /// <summary>Whether a tap would be meant for something else than what lies there now.</summary>
    public bool Miss(Widget? target, Vector2? point)
    {
        if (target is Button button && LetsRest(button, isByKey: point is null))
        {
            return true;
        }

        var control = Control.Of(target);
        var isForAnother = GoOnAt(point)
            ? control != _control && !HasScrolledIn(target) && !HasComeToLife(target, control)
            : _last.Age < SpanSeconds && InterruptsGame(target);
        return isForAnother && (control != _missed || _firstMiss.Age < LongestMissSeconds);
    }

    /// <summary>Takes note of a press, and answers whether it is meant for what lies there.</summary>
    public bool Admit(Widget? target, Vector2? point)
    {
        var (isMeant, control) = (!Miss(target, point), Control.Of(target));
        if (isMeant)
        {
            (_control, _hit, _missed) = (control, Moment.Now, default);
            (_hasReadList, _wasRefused) = (target is ScrollView { IsReadable: true }, target is Button { Interactable: false });
            if (target is Button { Purchase: not 0 and var purchase })
            {
                _bought = (control, purchase, point, Moment.Now);
            }
        }
        else if (control != _missed)
        {
            (_missed, _firstMiss) = (control, Moment.Now);
        }

        _point = point;
        Renew();
        return isMeant;
    }

    /// <summary>Whether a grave control has come to lie under the finger just now, and takes no tap yet.</summary>
    public bool LetsRest(Button button, bool isByKey = false) =>
        button.IsGrave && (HasComeUp(button, isByKey) || HasMovedIn(button))
        && !Control.Of(button).DoesTheSameAs(_control) && !BuysTheSameAgain(button);

    /// <summary>Lets the next tap be for whatever comes to lie there in a list, if the player taps in that one.</summary>
    public void TurnTo(ScrollView list)
    {
        if (_control.Widget?.IsBelow(list) == true)
        {
            (_control, _missed) = (Control.Of(list), default);
        }
    }

    /// <summary>Counts the span from now on.</summary>
    public void Renew() => _last = Moment.Now;

    /// <summary>Counts the span from the end of a press; after a drag the next tap is a new one.</summary>
    public void EndPress(bool wasDrag)
    {
        Renew();
        _point = wasDrag ? Nowhere : _point;
    }

    private bool HasComeUp(Button button, bool isByKey) =>
        button.Since.Age < RestSeconds && button.Since.Frame >= _hit.Frame
        && (isByKey || _point is not { } point || button.Contains(point, FingerWidth) || InterruptsGame(button));

    // A list has moved, or what lay over the button has gone. Who stops a list that ran slowly has read what lies there now.
    private bool HasMovedIn(Button button) =>
        _hit.Age < (_hasReadList && HasScrolledIn(button) ? SpanSeconds : RestSeconds) && _point is { } point && button.Contains(point);

    // Who buys several of a kind has read the price, and only puts away what the last one brought in between.
    private bool BuysTheSameAgain(Button button) =>
        button.Purchase != 0 && button.Purchase == _bought.Purchase && _bought.Time.Age < RepeatSeconds
        && _bought.Point is { } point && button.Contains(point) && Control.Of(button).DoesTheSameAs(_bought.Control);

    // Who has hit a list's own ground has hit nothing yet.
    private bool HasScrolledIn(Widget? target) => _control.Widget is ScrollView list && target?.IsBelow(list) == true;

    // Who taps on while a price can't be paid yet wants to pay it as soon as it can.
    private bool HasComeToLife(Widget? target, Control control) =>
        _wasRefused && target is Button { Interactable: true, IsGrave: false } && control.DoesTheSameAs(_control);

    // Fingers roam over a game's ground, so whatever comes up there is not meant wherever it lies.
    private bool InterruptsGame(Widget? target) =>
        _control.Widget is { TakesQuickTaps: true } ground && target?.Since.Frame >= _hit.Frame && !target.IsBelow(ground);

    /// <summary>What a tap hits: a widget, what it does and stands for, and the state that it is in.</summary>
    private readonly record struct Control(Widget? Widget, int Purpose, int Meaning)
    {
        public static Control Of(Widget? target)
        {
            var (control, purpose, meaning) = (target, new HashCode(), new HashCode());
            for (var widget = target; widget is not null; widget = widget.Parent as Widget)
            {
                (control, purpose, meaning) = widget.TakesQuickTaps ? (widget, default, default) : (control, purpose, meaning);
                purpose.Add(widget is Button button ? button.Purpose : widget.Meaning);
                meaning.Add(widget.Meaning);
            }

            return new Control(control, purpose.ToHashCode(), meaning.ToHashCode());
        }

        public bool DoesTheSameAs(Control other) => (Widget, Purpose) == (other.Widget, other.Purpose);
    }
}
