/*
 * Draws offscreen to compare the scene painter with a bare sprite batch, then runs a staged battle
 * to look for garbage in steady frames. Both parts share one graphics device but build their own
 * headless host and scene. Finish surrounds the timed drawing with a one-pixel readback, so both
 * sides of the comparison include the graphics card's work.
 */
using Microsoft.Xna.Framework.Graphics;
using SkiaSharp;
using Xna = Microsoft.Xna.Framework;

namespace Bench;

/// <summary>What the engine adds to bare drawing, and whether a busy frame makes garbage.</summary>
public sealed class DrawingBenchmark : Benchmark
{
    private const int Sprites = 1000;
    private const int SpritePixels = 64;

    /// <summary>
    /// Kept for reuse, so that the readback needs no new array for each frame.
    /// </summary>
    private readonly Xna.Color[] _onePixel = new Xna.Color[1];

    public override void Run() => Offscreen.Use(gpu =>
    {
        CompareWithSpriteBatch(gpu);
        PlayBattle(gpu);
        return true;
    });

    /// <summary>
    /// The margin of a tenth on each side keeps the node's centre inside the view.
    /// </summary>
    private static Node Scatter(Camera camera) =>
        new() { Position = camera.ViewportToWorld(new Vector2(Rng.Range(0.1f, 0.9f), Rng.Range(0.1f, 0.9f))) };

    private void CompareWithSpriteBatch(Offscreen gpu)
    {
        using var host = new HeadlessHost();
        var camera = new Node().Add<Camera>();
        // Dividing by the screen scale makes the sprite cover 64 real pixels, the size of the bare
        // texture.
        var sprite = new Sprite("square", new Vector2(SpritePixels / Screen.Scale)) { Render = canvas => canvas.Clear(SKColors.White) };
        var quads = new (Xna.Vector2 Position, float Turn)[Sprites];
        for (var i = 0; i < Sprites; i++)
        {
            var node = Scatter(camera);
            node.LocalRotation = Rng.Range(0f, 360f);
            node.Add(new SpriteRenderer(sprite) { Color = new Color(1, 0.5f, 0.2f, 0.7f), Order = Rng.Range(0, 10) });
            // The bare quads reuse the scene's positions and angles. Position goes from world to
            // real pixels, and the turn changes sign and becomes radians: 90 degrees turns into
            // about -1.57.
            quads[i] = (camera.WorldToScreen(node.Position) * Screen.Scale, -float.DegreesToRadians(node.LocalRotation));
        }

        using var batch = new SpriteBatch(gpu.GraphicsDevice);
        using var texture = new Texture2D(gpu.GraphicsDevice, SpritePixels, SpritePixels);
        texture.SetData(Enumerable.Repeat(Xna.Color.White, SpritePixels * SpritePixels).ToArray());
        void DrawBare()
        {
            gpu.GraphicsDevice.Clear(Xna.Color.Black);
            batch.Begin();
            foreach (var (position, turn) in quads)
            {
                // The origin is the texture's middle, so a quad turns about its centre rather than
                // its corner.
                batch.Draw(texture, position, null, Xna.Color.Coral * 0.7f, turn, new Xna.Vector2(SpritePixels / 2f), 1, default, 0);
            }

            batch.End();
        }

        var bare = Measure(10, () => Finish(gpu, DrawBare));
        var engine = Measure(10, () => Finish(gpu, gpu.Painter.PaintFrame));
        // Dividing by 1,000 turns microseconds into milliseconds; that it equals the number of
        // quads is chance.
        Print("1,000 quads, bare", $"{bare.Microseconds / 1000:0.0} ms");
        Print("1,000 scene sprites", $"{engine.Microseconds / 1000:0.0} ms");
        AtMost("times the bare batch", engine.Microseconds / bare.Microseconds, 1.3);
    }

    private void PlayBattle(Offscreen gpu)
    {
        using var host = new HeadlessHost();
        var camera = new Node().Add<Camera>();
        for (var i = 0; i < 200; i++)
        {
            var node = Scatter(camera);
            node.SetScale(0.25f);
            node.Add(new Figure("hero-rumbo") { SortsByFoot = true }).Play("walk");
            // Half the texts differ from one another, such as 0.4K and 2.4K, and the other half
            // repeat one word.
            var text = i % 2 == 0 ? $"{i}.4K" : "Critical!";
            Scatter(camera).Add(new TextRenderer { Text = text, Style = new TextStyle { Outline = 3 }, Order = 1 });
        }

        for (var i = 0; i < 60; i++)
        {
            var panel = new Image { Sprite = Art.Get("ui-card") };
            panel.SetParent(CanvasRoot.Main);
            // Integer division makes ten rows of six: panel 7 lands at x 180 and y 1200.
            panel.Place(new Rect(i % 6 * 180, 1120 + i / 6 * 80, 170, 76));
        }

        // Blinks and squashes ask for a few more sizes of some parts during the first seconds.
        gpu.Aim();
        void Frame()
        {
            host.Step();
            gpu.Painter.PaintFrame();
        }

        for (var frame = 0; frame < 60; frame++)
        {
            Frame();
        }

        // Measured without the readback, so the byte bar covers only the game step and the
        // painting.
        var steady = Measure(10, Frame);
        // The timing runs first within this string, so the draw calls are those of the last frame
        // it painted.
        Print("battle frame", $"{Measure(5, () => Finish(gpu, Frame)).Microseconds / 1000:0.0} ms in {gpu.Painter.DrawCalls} draw calls");
        AtMost("bytes in a steady battle frame", steady.Bytes, 0);
    }

    /// <summary>Reading a pixel back waits until the driver has really drawn.</summary>
    private void Finish(Offscreen gpu, Action draw)
    {
        var target = gpu.Aim();
        draw();
        // The target has to be released from the device before its pixels are read.
        gpu.GraphicsDevice.SetRenderTarget(null);
        target.GetData(0, new Xna.Rectangle(0, 0, 1, 1), _onePixel, 0, 1);
    }
}
