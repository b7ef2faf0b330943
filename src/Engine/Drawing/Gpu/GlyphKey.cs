namespace Engine.Drawing;

/// <summary>One look of one glyph, in window pixels; the shift is the fraction of a pixel by which its pen lies to the right.</summary>
internal readonly record struct GlyphKey(FontFace Face, ushort Id, float Size, float Outline, float Shift);
