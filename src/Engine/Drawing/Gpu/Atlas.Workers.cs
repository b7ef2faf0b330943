namespace Engine.Drawing;

// In a window, workers make the pixels: ahead of time or behind a stand-in where they can, and side by side where a frame must wait.
internal sealed partial class Atlas
{
    // A frame draws this many small pictures itself, which is cheaper than painting it twice.
    private const int SmallJobsPerFrame = 12;
    private const int LargestSmallJob = 64 * 64;
    private const float BlurriestStandIn = 0.4f;

    private readonly List<Pending> _pending = [];
    private readonly HashSet<GlyphKey> _pendingGlyphs = [];
    private Raster? _hole;
    private int _smallJobs;

    /// <summary>Whether missing pixels are left to workers. Without it every picture is exact and whole at once.</summary>
    public bool UsesWorkers { get; set; }

    /// <summary>The frame asked for pixels that are not ready, so it has to be painted again after <see cref="FillHoles"/>.</summary>
    public bool HasHoles { get; private set; }

    /// <summary>Has a sprite that is about to come into view drawn in the background.</summary>
    public void Prepare(Sprite sprite, float scale)
    {
        if (UsesWorkers && sprite.Rasters.Count == 0)
        {
            Order(sprite, StockScale(sprite, scale));
        }
    }

    public void FillHoles()
    {
        Task.WaitAll(_pending.Where(pending => pending.FillsHole).Select(pending => pending.Pixels));
        HasHoles = false;
    }

    private Raster Make(Sprite sprite, float scale)
    {
        if (!UsesWorkers)
        {
            return MakeNow(sprite, RasterJob.Of(sprite, scale));
        }

        if (StandIn(sprite, scale) is { } standIn)
        {
            Order(sprite, scale);
            return standIn;
        }
        if (PendingOf(sprite, scale) is null && RasterJob.Of(sprite, scale) is var job && TakesOnItself(job))
        {
            return MakeNow(sprite, job);
        }

        Order(sprite, scale).FillsHole = true;
        return Hole();
    }

    private Raster? Make(GlyphKey key)
    {
        if (_pendingGlyphs.Contains(key))
        {
            return Hole();
        }

        if (RasterJob.Of(key) is not { } job)
        {
            return _glyphs[key] = null;
        }

        if (!UsesWorkers || TakesOnItself(job))
        {
            return _glyphs[key] = Add(job, job.Render());
        }

        _pendingGlyphs.Add(key);
        _pending.Add(new Pending(null, key, job) { FillsHole = true });
        return Hole();
    }

    private bool TakesOnItself(RasterJob job) =>
        !HasHoles && job.Width * job.Height <= LargestSmallJob && _smallJobs++ < SmallJobsPerFrame;

    private Raster MakeNow(Sprite sprite, RasterJob job) => Keep(sprite, Add(job, job.Render()));

    private Raster? StandIn(Sprite sprite, float scale)
    {
        Raster? best = null;
        foreach (var raster in sprite.Rasters)
        {
            var closer = best is null || Math.Abs(raster.Scale - scale) < Math.Abs(best.Scale - scale);
            if (Holds(raster) && raster.Scale >= scale * BlurriestStandIn && closer)
            {
                best = raster;
            }
        }
        return best;
    }

    private Pending? PendingOf(Sprite sprite, float scale)
    {
        foreach (var pending in _pending)
        {
            if (pending.Sprite == sprite && pending.Job.Scale == scale)
            {
                return pending;
            }
        }
        return null;
    }

    private Pending Order(Sprite sprite, float scale)
    {
        if (PendingOf(sprite, scale) is not { } pending)
        {
            _pending.Add(pending = new Pending(sprite, default, RasterJob.Of(sprite, scale)));
        }

        return pending;
    }

    private Raster Hole()
    {
        HasHoles = true;
        return _hole ??= new Raster(this, new(device, 1, 1), new Rect(0, 0, 1, 1), new Rect(0, 0, 1, 1), 1);
    }

    // Before anything is drawn: changing a texture that the frame has already used would stall the driver.
    private void CollectFinished()
    {
        _smallJobs = 0;
        for (var i = _pending.Count - 1; i >= 0; i--)
        {
            if (_pending[i] is not { Pixels.IsCompleted: true } done)
            {
                continue;
            }

            _pending.RemoveAt(i);
            var raster = Add(done.Job, done.Pixels.Result);
            if (done.Sprite is not null)
            {
                Keep(done.Sprite, raster);
            }
            else if (_pendingGlyphs.Remove(done.Glyph))
            {
                _glyphs[done.Glyph] = raster;
            }
        }
    }

    private sealed record Pending(Sprite? Sprite, GlyphKey Glyph, RasterJob Job)
    {
        public Task<uint[]> Pixels { get; } = Task.Run(Job.Render);

        public bool FillsHole { get; set; }
    }
}
