/*
 * Times scrolling in a short and a long list and limits the ratio, so the machine's own speed
 * cancels out.
 */
namespace Bench;

/// <summary>A frame of scrolling must cost no more in a list of 5,000 rows than in one of 50.</summary>
public sealed class ListScrolling : Benchmark
{
    private const float Step = 37;

    public override void Run()
    {
        var (few, many) = (Scroll(50), Scroll(5000));
        Print("50 rows", few);
        Print("5,000 rows", many);
        AtMost("5,000 rows against 50", many.Microseconds / few.Microseconds, 1.5);
    }

    private static Cost Scroll(int rows)
    {
        using var host = new HeadlessHost();
        var list = (RecycleScrollView)WidgetBuilder.Build(Markup.Parse("""<RecycleScrollView rect="0 0 930 1300" />"""), CanvasRoot.Main);
        // Titles repeat after 50, so both lists show the same texts and differ only in their
        // number of rows.
        var titles = Enumerable.Range(0, rows).Select(number => $"Row {number % 50}").ToList();
        list.Show(titles, (UISystemOpenComponents.Line line, string title) => line.Title.Text = title);
        return Measure(2000, () =>
        {
            // The remainder returns the offset towards the top when a step reaches MaxOffset.Y, so
            // the list never rests at its end.
            list.Offset = new Vector2(0, (list.Offset.Y + Step) % list.MaxOffset.Y);
            host.Step();
        });
    }
}
