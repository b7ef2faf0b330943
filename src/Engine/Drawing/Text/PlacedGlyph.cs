namespace Engine.Drawing;

/// <summary>A glyph or inline sprite with its pen position, measured from the left of its line and the top of the text.</summary>
internal readonly record struct PlacedGlyph(FontFace Face, ushort Id, Vector2 Pen, float Width, int Line, int Character, TextLook Look);
