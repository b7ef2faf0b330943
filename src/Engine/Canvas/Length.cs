namespace Engine.Canvas;

/// <summary>A length in design pixels or as a share of the parent; the default is "not given".</summary>
public readonly record struct Length(float Pixels, float Share, bool IsSet)
{
    public static readonly Length Auto = default;

    /// <summary>Given in pixels alone, so that it holds whatever size the parent and the content have.</summary>
    public bool IsFixed => IsSet && Share == 0;

    public static implicit operator Length(float pixels) => new(pixels, 0, true);

    public static Length Percent(float percent) => new(0, percent / 100, true);

    /// <summary>The length in a parent of that size, or NaN when it is not given or the parent's size is not known yet.</summary>
    public float In(float parent) => !IsSet ? float.NaN : Share == 0 ? Pixels : Pixels + Share * parent;
}
