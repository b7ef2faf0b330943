namespace Engine.Drawing;

// Pictures that nothing shows any more give their memory back, without a frame that has to wait for it.
internal sealed partial class Atlas
{
    private const int FramesBetween = 64;
    private const int GlyphsMovedPerFrame = 4;
    private const float FullestMerge = 0.6f;

    private AtlasPage? _leaving;
    private int _glyphsMoved;
    private long _lastLarge;

    private void DropUnused()
    {
        _glyphsMoved = 0;
        if (_frame % FramesBetween != 0)
        {
            return;
        }

        if (_ahead.Count == 0 && _lastLarge < _frame - FramesBetween)
        {
            RasterJob.ForgetBuffers();
        }

        for (var i = _large.Count - 1; i >= 0; i--)
        {
            var unused = _frame - _large[i].LastUsed;
            if (unused > FramesKeptUnused * (_largePixels > LargePixelsKept ? 1 : 3))
            {
                DropLarge(i);
            }
        }

        if (_leaving is null)
        {
            ChooseLeaving();
        }
        else if (_leaving.ShareUsedSince(_frame - FramesBetween) == 0)
        {
            _pages.Remove(_leaving);
            _leaving.Dispose();
            _leaving = null;
            foreach (var (key, raster) in _glyphs)
            {
                if (raster is { Texture: null })
                {
                    _glyphs.Remove(key);
                }
            }
        }
    }

    // The oldest page is emptied once the others can take what is still in use; its pictures move as they are drawn.
    private void ChooseLeaving()
    {
        var used = 0f;
        foreach (var page in _pages)
        {
            used += page.ShareUsedSince(_frame - FramesKeptUnused);
        }

        _leaving = used < (_pages.Count - 1) * FullestMerge ? _pages[0] : null;
    }

    private bool MovesNow(Raster? glyph) => IsLeaving(glyph) && _glyphsMoved++ < GlyphsMovedPerFrame;

    private bool IsLeaving(Raster? raster) => _leaving is { } page && raster?.Texture == page.Texture;
}
