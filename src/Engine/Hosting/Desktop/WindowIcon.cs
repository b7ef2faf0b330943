/*
 * Renders a sprite into a 64 by 64 bitmap and hands it to the native window, or leaves the icon
 * alone if there is no such sprite.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Draws a picture of the game's as the icon of its window.</summary>
internal static class WindowIcon
{
    private const uint Rgba = 0x16762004;
    private const int Side = 64;

    public static void Set(nint window, string picture)
    {
        if (Art.Get(picture) is not { } sprite)
        {
            return;
        }

        using var bitmap = new SKBitmap(Side, Side, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var canvas = new SKCanvas(bitmap);
        var longest = Math.Max(sprite.Size.X, sprite.Size.Y);
        canvas.Clear();
        canvas.Scale(Side / longest);
        // Centres the shorter side, in sprite units: 32 by 16 is scaled by 2 and moved down 8,
        // which is 16 pixels.
        canvas.Translate((longest - sprite.Size.X) / 2, (longest - sprite.Size.Y) / 2);
        sprite.Render?.Invoke(canvas);
        var surface = Sdl.SDL_CreateRGBSurfaceWithFormatFrom(bitmap.GetPixels(), Side, Side, 32, bitmap.RowBytes, Rgba);
        Sdl.SDL_SetWindowIcon(window, surface);
        Sdl.SDL_FreeSurface(surface);
    }
}
