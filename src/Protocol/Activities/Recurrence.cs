namespace Protocol;

/// <summary>Something that starts at <paramref name="First"/> and then every <paramref name="Days"/> days; times are UTC seconds.</summary>
public readonly record struct Recurrence(long First, int Days)
{
    /// <summary>The number, from 0, of the run that started last; 0 also before the first one, and for what never repeats.</summary>
    public int RunAt(long time) => Days <= 0 ? 0 : (int)(Math.Max(0, time - First) / (Days * (long)Duration.Day));

    public long StartOf(int run) => First + (run * Days * (long)Duration.Day);
}
