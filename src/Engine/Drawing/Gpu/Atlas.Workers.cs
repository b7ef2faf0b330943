using Microsoft.Xna.Framework.Graphics;
using XnaRectangle = Microsoft.Xna.Framework.Rectangle;

namespace Engine.Drawing;

// Workers make the pixels side by side, while the frame that needs them is still being put together.
internal sealed partial class Atlas
{
    private const float BlurriestStandIn = 0.4f;

    private readonly List<Order> _ahead = [];
    private readonly List<(Order Order, Texture2D Texture, XnaRectangle Area)> _placed = [];

    /// <summary>Whether a picture that changes its size may be soft for a moment. Otherwise every one is exact at once.</summary>
    public bool AllowsStandIns { get; set; }

    /// <summary>Has a sprite that is about to come into view drawn in the background.</summary>
    public void Prepare(Sprite sprite, Vector2 scales)
    {
        var (scale, squash) = (Math.Max(scales.X, scales.Y), SquashOf(scales));
        if (AllowsStandIns && StandIn(sprite, scale, squash) is null)
        {
            MakeAhead(sprite, StockScale(sprite, scale), squash);
        }
    }

    /// <summary>Waits for what the frame has asked for. Before anything is drawn: changing a texture in use stalls the driver.</summary>
    public void Upload()
    {
        foreach (var (order, texture, area) in _placed)
        {
            var pixels = order.Pixels.Result;
            texture.SetData(0, area, pixels, 0, area.Width * area.Height);
            RasterJob.Return(pixels);
        }

        _placed.Clear();

        // Only now, as they would take the workers away from the pictures that the frame waits for.
        foreach (var order in _ahead)
        {
            order.Begin();
        }
    }

    private Raster Make(Sprite sprite, float scale, Vector2 squash)
    {
        if (AllowsStandIns && StandIn(sprite, scale, squash) is { } standIn)
        {
            MakeAhead(sprite, scale, squash);
            return standIn;
        }

        var order = OrderOf(sprite, scale, squash);
        _ahead.Remove(order);
        return Keep(sprite, Place(order));
    }

    private Raster? StandIn(Sprite sprite, float scale, Vector2 squash)
    {
        Raster? best = null;
        foreach (var raster in sprite.Rasters)
        {
            var closer = best is null || Math.Abs(raster.Scale - scale) < Math.Abs(best.Scale - scale);
            var hasDetail = raster.Scale >= scale * BlurriestStandIn && (raster.Squash == squash || raster.Squash == Vector2.One);
            if (Holds(raster) && hasDetail && closer)
            {
                best = raster;
            }
        }

        return best;
    }

    private void MakeAhead(Sprite sprite, float scale, Vector2 squash)
    {
        var order = OrderOf(sprite, scale, squash);
        if (!_ahead.Contains(order))
        {
            _ahead.Add(order);
        }
    }

    private Order OrderOf(Sprite sprite, float scale, Vector2 squash)
    {
        foreach (var order in _ahead)
        {
            if (order.Sprite == sprite && order.Job.Scale == scale && order.Job.Squash == squash)
            {
                return order;
            }
        }

        return new Order(sprite, RasterJob.Of(sprite, scale, squash));
    }

    private void PlaceFinished()
    {
        for (var i = _ahead.Count - 1; i >= 0; i--)
        {
            if (_ahead[i] is { Pixels.IsCompleted: true, Sprite: { } sprite } done)
            {
                _ahead.RemoveAt(i);
                Keep(sprite, Place(done));
            }
        }
    }

    /// <summary>A picture for a worker to draw.</summary>
    private sealed class Order(Sprite? sprite, RasterJob job)
    {
        public Sprite? Sprite => sprite;

        public RasterJob Job => job;

        public Task<uint[]> Pixels { get; } = new(job.Render);

        public void Begin()
        {
            if (Pixels.Status == TaskStatus.Created)
            {
                Pixels.Start(TaskScheduler.Default);
            }
        }
    }
}
