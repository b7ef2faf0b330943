namespace Game.Battle;

/// <summary>One wish for a time scale.</summary>
/// <param name="Handle">Names the wish for its removal.</param>
/// <param name="Source">Who wishes, which is also the priority.</param>
/// <param name="Scale">The scale by the seconds since the wish was made.</param>
/// <param name="Seconds">How long the wish lasts in real time.</param>
public sealed record SpeedScaleItem(ulong Handle, SpeedSource Source, Func<float, float> Scale, float Seconds)
{
    private readonly double _start = Time.RealTime;

    public float Age => (float)(Time.RealTime - _start);
}
