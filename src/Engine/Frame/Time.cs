namespace Engine;

/// <summary>The clocks of the frame, in seconds.</summary>
public static class Time
{
    /// <summary>After a stall the game moves on by no more than this, instead of leaping.</summary>
    public const float LongestFrame = 1f / 3;

    public const float FixedDelta = 0.02f;

    private const int DefaultFrameRate = 30;

    private const float ShareOfLastFrame = 0.1f;

    /// <summary>The length of this frame, stretched by <see cref="Scale"/>.</summary>
    public static float Delta { get; private set; }

    public static float UnscaledDelta { get; internal set; }

    /// <summary>The sum of all scaled frames.</summary>
    public static double Now { get; private set; }

    /// <summary>Real time from the start to this frame, stalls and pauses included.</summary>
    public static double RealTime { get; private set; }

    public static long FrameCount { get; private set; }

    /// <summary>How long frames take of late; a single stall hardly counts.</summary>
    internal static float UsualFrame { get; private set; }

    public static float Scale { get; set; } = 1;

    public static int TargetFrameRate { get; set; } = DefaultFrameRate;

    /// <summary>Has a window step the stage between its pictures too, so that a chain of short waits does not cost a frame each.</summary>
    public static bool Hurries { get; set; }

    /// <summary>Wall clock, time zone and stopwatch; a headless host replaces it.</summary>
    public static TimeProvider Clock { get; set; } = TimeProvider.System;

    internal static void Advance(double seconds)
    {
        UnscaledDelta = (float)Math.Min(seconds, LongestFrame);
        Delta = UnscaledDelta * Scale;
        Now += Delta;
        RealTime += seconds;
        FrameCount++;
        UsualFrame += (UnscaledDelta - UsualFrame) * ShareOfLastFrame;
    }

    internal static void Reset()
    {
        Delta = UnscaledDelta = UsualFrame = 0;
        Now = RealTime = FrameCount = 0;
        Scale = 1;
        Hurries = false;
        TargetFrameRate = DefaultFrameRate;
        Clock = TimeProvider.System;
    }
}
