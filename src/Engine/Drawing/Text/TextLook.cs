namespace Engine.Drawing;

/// <summary>What the tags around a character say about it; without a colour it has the style's.</summary>
internal readonly record struct TextLook(float Size, Color? Color = null, int Link = -1, Sprite? Sprite = null);
