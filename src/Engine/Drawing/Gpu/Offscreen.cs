using System.Collections.Concurrent;
using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework;

namespace Engine.Drawing;

/// <summary>A graphics device that nobody sees, one for the whole process; callers wait while it works on a thread of its own.</summary>
internal sealed class Offscreen : Xna.Game
{
    private static readonly BlockingCollection<Action> Work = [];
    private static Offscreen? _shared;
    private static Thread? _thread;

    private RenderTarget2D? _target;

    static Offscreen()
    {
        NativeHeap.Tune();
        Sdl.ChooseVideoDriver();
    }

    private Offscreen()
    {
        _ = new Xna.GraphicsDeviceManager(this) { GraphicsProfile = GraphicsProfile.HiDef };
        RunOneFrame();
        Painter = new GpuPainter(GraphicsDevice);
    }

    public GpuPainter Painter { get; }

    public static T Use<T>(Func<Offscreen, T> work)
    {
        // That system allows windows on the main thread only; elsewhere one fixed thread serves tests, which run on many.
        if (OperatingSystem.IsMacOS())
        {
            return work(_shared ??= Open());
        }

        if (_thread is null)
        {
            _thread = new Thread(Serve) { IsBackground = true, Name = nameof(Offscreen) };
            _thread.Start();
        }

        var task = new Task<T>(() => work(_shared ??= Open()));
        Work.Add(task.RunSynchronously);
        return task.GetAwaiter().GetResult();
    }

    /// <summary>Directs all drawing to a picture as large as the window would be.</summary>
    public RenderTarget2D Aim()
    {
        var (width, height) = ((int)Screen.WindowSize.X, (int)Screen.WindowSize.Y);
        if (_target?.Width != width || _target.Height != height)
        {
            GraphicsDevice.SetRenderTarget(null);
            _target?.Dispose();
            _target = new RenderTarget2D(GraphicsDevice, width, height, false, SurfaceFormat.Color, DepthFormat.Depth24Stencil8);
        }

        GraphicsDevice.SetRenderTarget(_target);
        return _target;
    }

    private static Offscreen Open()
    {
        try
        {
            return new Offscreen();
        }
        catch (Exception exception)
        {
            var reason = exception.GetBaseException().Message;
            throw new InvalidOperationException($"Pictures need OpenGL (libgl1, and libegl1 without a display): {reason}", exception);
        }
    }

    private static void Serve()
    {
        foreach (var work in Work.GetConsumingEnumerable())
        {
            work();
        }
    }
}
