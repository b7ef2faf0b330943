/*
 * Fills the main canvas with a grid of cells showing the figure clips or effects that a request
 * picks by pattern. TryShow finds the matches, Row pairs a title with the action that fills a
 * cell, and Lay builds the grid and calls that action with a moment between 0 and 1. Repeat starts
 * its subject again and again, while Freeze holds it still at the given moment.
 */
using System.Collections;

namespace Engine.Animation;

/// <summary>Shows figures and effects without the game: playing, or frozen side by side as a contact sheet.</summary>
public static class MotionPreview
{
    private const int Moments = 8;
    private const float SheetCell = 1080f / Moments;

    /// <summary>Understands "figure:PATTERN[:CLIP]", "poses:PATTERN[:CLIP]", "effect:PATTERN" and "moments:PATTERN".</summary>
    public static bool TryShow(string request)
    {
        var words = request.Split(':');
        if (words.Length < 2)
        {
            return false;
        }

        var effects = Effects.Names.Where(name => RigBlock.Matches(words[1], name));
        // This query runs only when Lay lists its rows, so a request for effects builds no figure
        // models.
        var clips = Art.Names.Where(name => RigBlock.Matches(words[1], name))
            .SelectMany(name => Figures.Find(name)?.Clips ?? [],
                (figure, clip) => (Title: $"{figure} {clip.Name}", Figure: figure, Clip: clip))
            .Where(it => RigBlock.Matches(words.ElementAtOrDefault(2) ?? "*", it.Clip.Name));
        return words[0] switch
        {
            "figure" => Lay(1, clips.Select(it => Row(it.Title, (cell, _) => Repeat(cell, it.Figure, it.Clip)))),
            "poses" => Lay(Moments, clips.Select(it => Row(it.Title, (cell, at) => Freeze(cell, it.Figure, it.Clip, at)))),
            "effect" => Lay(1, effects.Select(name => Row(name, (cell, _) => Repeat(cell, name)))),
            "moments" => Lay(Moments, effects.Select(name => Row(name, (cell, at) => Freeze(cell, name, at)))),
            _ => false,
        };
    }

    private static (string, Action<Widget, float>) Row(string title, Action<Widget, float> fill) => (title, fill);

    private static bool Lay(int moments, IEnumerable<(string Title, Action<Widget, float> Fill)> subjects)
    {
        // Listing the rows once keeps the query from running again for each count and lookup.
        var rows = subjects.ToList();
        // A sheet gives each subject a row with a column for each moment. Otherwise the columns
        // follow the screen's shape: 10 subjects on 1920 by 1080 give the root of 17.8, rounded up
        // to 5 columns of 384 pixels.
        var columns = moments > 1 ? moments : (int)Math.Ceiling(Math.Sqrt(rows.Count * Screen.Size.X / Screen.Size.Y));
        var side = moments > 1 ? SheetCell : Screen.Size.X / Math.Max(1, columns);
        new Node("Backdrop").Add(new Camera { Background = Color.FromRgb(0x8B79B4) });
        for (var i = 0; i < rows.Count * moments; i++)
        {
            var cell = Attach(new Widget(), CanvasRoot.Main, new Rect(i % columns * side, i / columns * side, side, side));
            // Takes the middle of each slice of time: with 8 moments 0.0625, 0.1875 and so on up
            // to 0.9375, so neither the very start nor the very end is shown.
            rows[i / moments].Fill(cell, (i % moments + 0.5f) / moments);
            // Only the first cell of a subject carries its title, moved by half a cell to the
            // upper left corner.
            if (i % moments == 0)
            {
                new Node("Caption", cell) { LocalPosition = -cell.Size / 2 }.Add(Caption(rows[i / moments].Title));
            }
        }

        // False tells the caller that nothing matched, though the backdrop has been made by then.
        return rows.Count > 0;
    }

    private static TextRenderer Caption(string title) =>
        new() { Text = title, Style = new TextStyle { Size = 16, Outline = 2, Align = Align.Start, VerticalAlign = Align.Start } };

    private static T Attach<T>(T widget, Node parent, Rect area) where T : Widget
    {
        widget.SetParent(parent);
        widget.Place(area);
        return widget;
    }

    /// <summary>
    /// The figure spans 0.1 to 0.88 of the cell's width and 0.2 to 0.98 of its height, which leaves
    /// the top for the caption.
    /// </summary>
    private static FigureView AddFigure(Widget cell, string figure, FigureClip clip) => Attach(
        new FigureView { Figure = figure, Motion = clip.Name }, cell, new Rect(cell.Size * new Vector2(0.1f, 0.2f), cell.Size * 0.78f));

    private static EffectView AddEffect(Widget cell, string effect)
    {
        var view = Attach(new EffectView { Effect = effect }, cell, new Rect(new Vector2(0, cell.Size.Y / 6), cell.Size));
        // Effects keep their own size in a cell 760 wide and shrink or grow in proportion in
        // others.
        view.Emitter.Node.SetScale(cell.Size.X / 760);
        return view;
    }

    private static void Freeze(Widget cell, string figure, FigureClip clip, float share)
    {
        var actor = AddFigure(cell, figure, clip).Actor;
        // Speed 0 stops the clip from running on, so the pose sought next stays.
        actor.Speed = 0;
        actor.Seek(share * clip.Length);
    }

    private static void Freeze(Widget cell, string effect, float share)
    {
        var emitter = AddEffect(cell, effect).Emitter;
        emitter.Speed = 0;
        // Squaring crowds the moments of a one-time effect towards its start: the first of 8 falls
        // at 0.004 of the duration, the last at 0.88. A loop is sampled evenly.
        emitter.Play((emitter.Loops ? share : share * share) * emitter.Duration);
    }

    private static void Repeat(Widget cell, string figure, FigureClip clip)
    {
        var actor = AddFigure(cell, figure, clip).Actor;
        cell.StartRoutine(Again(() => actor.Play(clip.Name), clip.Length));
    }

    private static void Repeat(Widget cell, string effect)
    {
        var view = AddEffect(cell, effect);
        if (!view.Emitter.Loops)
        {
            cell.StartRoutine(Again(view.Play, view.Emitter.Duration));
        }
    }

    /// <summary>
    /// Plays at once, then again half a second after each end: a clip of 1.2 seconds starts every
    /// 1.7. It never finishes by itself.
    /// </summary>
    private static IEnumerator Again(Action play, float seconds)
    {
        while (true)
        {
            play();
            yield return Wait.Seconds(seconds + 0.5f);
        }
    }
}
