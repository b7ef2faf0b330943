namespace Game.Battle;

/// <summary>The pool of floating texts. It keeps them readable: few at once, none on another or on a bar, all in the open street.</summary>
public sealed class FloatingTexts
{
    public const int MostAtOnce = 6;

    private const int EndPointsInRow = 3;

    // Where a text may end, in art pixels from the point above the unit that was hit: the nearest row first, at random within it.
    // The last row is for giants, who leave little room above them.
    private static readonly Vector2[] EndPoints =
    [
        new(0, -70), new(140, -70), new(-140, -70),
        new(0, -160), new(140, -160), new(-140, -160),
        new(0, -250), new(140, -250), new(-140, -250),
        new(-280, -70), new(280, -70), new(-280, -160),
    ];

    private readonly Node _root = new("FloatingTexts");
    private readonly Queue<HUDIconText> _idle = new();
    private readonly List<HUDIconText> _showing = [];

    /// <summary>The oldest first; those that give way are still fading.</summary>
    public IReadOnlyList<HUDIconText> Showing => _showing;

    /// <summary>Shows a text within the view, and on none of the bars.</summary>
    public void Show(in HUDModelBase model, Rect view, IReadOnlyList<Rect> bars)
    {
        var text = _idle.TryDequeue(out var idle) ? idle : Create();
        text.Refresh(model);
        var start = text.PlaceAt(Vector2.Zero, view);
        text.StartAt(start);
        if (CountLasting() >= MostAtOnce)
        {
            FindOldest()?.GiveWay();
        }

        // Where it would grow over a bar or an earlier text, it grows in its own place instead.
        var place = FindPlace(text, view, bars);
        if (!IsFree(start, bars))
        {
            text.StartAt(place);
        }

        text.RiseTo(place);
        _showing.Add(text);
    }

    /// <summary>Lets all fade, because the street moves on below them.</summary>
    public void GiveWay()
    {
        foreach (var text in _showing)
        {
            text.GiveWay();
        }
    }

    public void Clear()
    {
        _root.DestroyChildren();
        _idle.Clear();
        _showing.Clear();
    }

    private Rect FindPlace(HUDIconText text, Rect view, IReadOnlyList<Rect> bars)
    {
        var first = Rng.Cosmetic.Next(EndPointsInRow);
        while (true)
        {
            for (var i = 0; i < EndPoints.Length; i++)
            {
                var row = i - (i % EndPointsInRow);
                var place = text.PlaceAt(EndPoints[row + ((first + i) % EndPointsInRow)], view);
                if (IsFree(place, bars))
                {
                    return place;
                }
            }

            if (FindOldest() is not { } oldest)
            {
                return text.PlaceAt(EndPoints[0], view);
            }

            oldest.GiveWay();
        }
    }

    private bool IsFree(Rect place, IReadOnlyList<Rect> bars)
    {
        for (var i = 0; i < bars.Count; i++)
        {
            if (bars[i].Overlaps(place))
            {
                return false;
            }
        }

        foreach (var text in _showing)
        {
            if (!text.IsFading && (text.Place.Overlaps(place) || text.Box.Overlaps(place)))
            {
                return false;
            }
        }

        return true;
    }

    private int CountLasting()
    {
        var count = 0;
        foreach (var text in _showing)
        {
            count += text.IsFading ? 0 : 1;
        }

        return count;
    }

    // What is more than a plain hit stays to the end if it can.
    private HUDIconText? FindOldest()
    {
        HUDIconText? oldest = null;
        foreach (var text in _showing)
        {
            if (!text.IsFading && text.hudModel.IsPlainHit)
            {
                return text;
            }

            oldest ??= text.IsFading ? null : text;
        }

        return oldest;
    }

    private HUDIconText Create()
    {
        var text = new Node("FloatPart", new Node("HUD_IconAndText", _root)).Add<HUDIconText>();
        text.Ended += Recycle;
        return text;
    }

    private void Recycle(HUDIconText text)
    {
        _showing.Remove(text);
        _idle.Enqueue(text);
    }
}
