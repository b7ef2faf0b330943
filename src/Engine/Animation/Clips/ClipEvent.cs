namespace Engine.Animation;

/// <summary>A text that a clip raises when it passes <paramref name="Phase"/>, from 0 at its start to 1 at its end.</summary>
public readonly record struct ClipEvent(float Phase, string Text);
