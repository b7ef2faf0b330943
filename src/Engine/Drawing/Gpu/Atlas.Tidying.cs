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
    private long _lastPlaced;

    /// <summary>Whether the last frame needed no new picture.</summary>
    public bool IsCalm => _lastPlaced < _frame - 1;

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
            Drop(_leaving);
        }

        if (IsCalm && _pages.Count < MostPages && !_pages.Exists(page => page.HasRoom))
        {
            // A page takes the driver most of a frame, which the next view would have to wait for.
            _pages.Add(new AtlasPage(device));
        }
    }

    private AtlasPage LeastUsed() => _pages.SkipLast(1).MinBy(page => page.ShareUsedSince(_frame - FramesBetween))!;

    // The oldest page is emptied once the others can take what is still in use; its pictures move as they are drawn. With the last
    // page that there may be, another one makes room.
    private void ChooseLeaving()
    {
        var used = 0f;
        foreach (var page in _pages)
        {
            used += page.ShareUsedSince(_frame - FramesKeptUnused);
        }

        _leaving = used < (_pages.Count - 1) * FullestMerge ? _pages[0] : _pages.Count == MostPages ? LeastUsed() : null;
    }

    private bool MovesNow(Raster? glyph) => IsLeaving(glyph) && _glyphsMoved++ < GlyphsMovedPerFrame;

    private bool IsLeaving(Raster? raster) => _leaving is { } page && raster?.Texture == page.Texture;
}
