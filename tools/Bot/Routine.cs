namespace Bot;

/// <summary>Does the <see cref="Chores"/> at the start of a visit and every few minutes, unless a guide leads the player.</summary>
public sealed class Routine(Fingers fingers, Atlas atlas)
{
    private const double SecondsBetween = 300;
    private const double ShortHold = 1;
    private const int MostRepeats = 24;
    private const int MostErrands = 10;
    private const string Bar = "UITaskView/Bar", Box = "UIFloatageView/Box";

    private readonly Knacks _knacks = new(fingers);
    private double _next;

    public bool IsDue => Time.RealTime >= _next && !IsLed;

    private static bool IsLed => UIManager.GetInstance().InTutorial;

    public void Do()
    {
        DoErrands();

        var chores = atlas.Errand == SystemIds.Summon ? Chores.All : [.. Chores.All, .. Chores.Summons];
        foreach (var chore in chores.TakeWhile(_ => fingers.GoHome()))
        {
            Do(chore);
        }

        DoErrands();
        fingers.March();
        _next = Time.RealTime + SecondsBetween;
    }

    /// <summary>Opens the box that floats by, which is gone in a moment; false when there is none.</summary>
    public bool Catch()
    {
        if (IsLed || fingers.Find(Box) is not { } box || fingers.Press(box, ShortHold) == null)
        {
            return false;
        }

        _knacks.Use(fingers.Find(Chores.Watch));
        return fingers.GoHome();
    }

    private void Do(string[] chore)
    {
        fingers.Unfold(chore[0]);
        foreach (var name in chore.TakeWhile(_ => !IsLed))
        {
            if (name[0] != Chores.Each)
            {
                Use(fingers.Find(name));
                continue;
            }

            for (var turn = 0; turn < MostRepeats && !IsLed && !fingers.IsHome && fingers.FindReady(name[1..]) is { } widget; turn++)
            {
                Use(widget);
            }
        }
    }

    // Whatever a film is offered for is worth one.
    private void Use(Widget? widget)
    {
        _knacks.Use(widget);
        _knacks.Use(fingers.Find(Chores.Watch));
    }

    // What the main task asks for comes first: a tap on its bar collects what is done, or leads to where it can be done.
    private void DoErrands()
    {
        for (var turn = 0; turn < MostErrands && fingers.GoHome() && fingers.Await(Bar) is { } bar; turn++)
        {
            var task = TaskSystem.GetInstance().CurrentID_mainTask;
            fingers.Use(bar);
            if (fingers.FindHand() is { } hand)
            {
                fingers.Use(Cheaper(hand) ?? hand);
            }
            else if (!Fight() && task == TaskSystem.GetInstance().CurrentID_mainTask)
            {
                return;
            }
        }
    }

    // The hand points at the large summon, which a player may not be able to pay for.
    private static Widget? Cheaper(GuideHand hand) =>
        hand.GetAbove<UIShop_SummonItemView>() is { } machine && machine.FindShown("Large") is CostButton { IsAffordable: false }
            ? machine.FindShown("Small")
            : null;

    // The dungeon that the task asks for, at the level that comes next. A player without a key watches a film for one, and comes back.
    private bool Fight()
    {
        var gate = atlas.Places.FirstOrDefault(place => place.IsOpen && place.System == atlas.Errand);
        if (gate == null || fingers.Find($"UIDungeonView/{gate.Name}/Enter") is not { } enter)
        {
            return false;
        }

        fingers.Use(enter);
        return Press("UIDungeonChooseView/Enter") && (fingers.WatchFight() || Press(Chores.Watch));
    }

    private bool Press(string path) => fingers.Find(path) is { } widget && fingers.Press(widget, ShortHold) != null;
}
