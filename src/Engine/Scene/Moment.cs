namespace Engine;

/// <summary>When something has happened.</summary>
internal readonly record struct Moment(double Time, long Frame)
{
    private const double LeastLongFrame = 0.1;

    public static readonly Moment LongAgo = new(double.NegativeInfinity, int.MinValue);

    public static Moment Now => new(Engine.Time.RealTime, Engine.Time.FrameCount);

    /// <summary>
    /// The seconds since then that the player has seen pass: what is tapped during a stall arrives only after it. On a computer that is
    /// always slow, its frames count in full.
    /// </summary>
    public double Age => Math.Min(
        Engine.Time.RealTime - Time, (Engine.Time.FrameCount - Frame) * Math.Max(LeastLongFrame, Engine.Time.UsualFrame));
}
