using System.Diagnostics;
using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework;

namespace Engine;

/// <summary>The window and its loop: one step of the stage and one picture for each frame, at the target rate.</summary>
internal sealed partial class WindowLoop : Xna.Game
{
    private const uint Minimized = 0x40, Maximized = 0x80;

    private readonly WindowOptions _options;
    private readonly SpeakerOutput _speakers;
    private readonly Task _starting;
    private readonly WindowPlace _memory;
    private readonly Stopwatch _clock = Stopwatch.StartNew();
    private readonly Sdl.Box _firstPlace;
    private readonly bool _isUnseen;
    private bool _backdropShown;
    private bool _stepIsLate;
    private int _framesShown = 1;
    private Sdl.Box _place;
    private GpuPainter? _painter;
    private SoundDevice? _sound;
    private TimeSpan _lastStep;
    private TimeSpan _frameStart;
    private TimeSpan _stepEnd;
    private TimeSpan _nextFrame;

    public WindowLoop(WindowOptions options, SpeakerOutput speakers, Task starting)
    {
        (_options, _speakers, _starting, _memory) = (options, speakers, starting, new WindowPlace(options.DataFolder));
        _isUnseen = Sdl.VideoDriver is "offscreen" or "dummy";
        if (_isUnseen)
        {
            Log.Warning("There is no display, so the game runs unseen. Ctrl+C ends it.");
        }

        _place = _memory.Choose([.. Enumerable.Range(0, Math.Max(0, Sdl.SDL_GetNumVideoDisplays())).Select(BoundsOfDisplay)]);
        _firstPlace = _place = options.Size is var (width, height) ? _place with { Width = width, Height = height } : _place;
        _ = new Xna.GraphicsDeviceManager(this)
        {
            GraphicsProfile = GraphicsProfile.HiDef,
            PreferredDepthStencilFormat = DepthFormat.Depth24Stencil8,
            PreferredBackBufferWidth = _place.Width,
            PreferredBackBufferHeight = _place.Height,
        };
        (IsFixedTimeStep, IsMouseVisible, InactiveSleepTime) = (false, true, TimeSpan.Zero);
        Window.AllowUserResizing = true;
    }

    /// <summary>Whether the window has opened and the stage has been handed over to it.</summary>
    public bool IsOpen { get; private set; }

    private bool IsPictureDue => !Stage.IsPaused && _framesShown >= Screen.FramesPerPicture;

    protected override void Initialize()
    {
        base.Initialize();
        Window.Title = _options.Title;
        Window.Position = new Xna.Point(_firstPlace.X, _firstPlace.Y);
        Sdl.SDL_SetWindowMinimumSize(Window.Handle, WindowPlace.SmallestWidth, WindowPlace.SmallestHeight);
        Sdl.SDL_StopTextInput();
    }

    protected override void Update(Xna.GameTime gameTime)
    {
        if (!_backdropShown)
        {
            return;
        }

        if (!IsOpen)
        {
            TakeOverStage();
        }

        var flags = Sdl.SDL_GetWindowFlags(Window.Handle);
        if ((flags & (Minimized | Maximized)) == 0)
        {
            _place = new Sdl.Box(Window.Position.X, Window.Position.Y, Window.ClientBounds.Width, Window.ClientBounds.Height);
        }

        Screen.Resize(GraphicsDevice.PresentationParameters.BackBufferWidth, GraphicsDevice.PresentationParameters.BackBufferHeight);
        Stage.SetFocus(IsActive);
        Stage.SetPaused((flags & Minimized) != 0);

        _framesShown = IsPictureDue ? 1 : _framesShown + 1;
        _frameStart = _stepIsLate ? _frameStart : _clock.Elapsed;
        _stepIsLate = false;
        Step();
        _stepEnd = _clock.Elapsed;
        if (Stage.QuitRequested)
        {
            Exit();
        }
    }

    protected override void Draw(Xna.GameTime gameTime)
    {
        if (!IsOpen)
        {
            GraphicsDevice.Clear(new Xna.Color(_options.Backdrop.R, _options.Backdrop.G, _options.Backdrop.B));
        }
        else if (IsPictureDue)
        {
            if (_curtain.IsAlive() && Stage.Curtain is null)
            {
                Rehearse(_curtain);
            }

            Guard.Run(static painter => painter.PaintLiveFrame(), _painter!, "Drawing");
        }
    }

    // Waiting here, and not before the step, lets the next frame begin with the freshest input.
    protected override void EndDraw()
    {
        var paintEnd = _clock.Elapsed;
        if (IsPictureDue)
        {
            base.EndDraw();
        }

        if (!IsOpen)
        {
            _backdropShown = true;
            _options.Opened?.Invoke();
            return;
        }

        _options.FrameShown?.Invoke(new FrameCost(_stepEnd - _frameStart, paintEnd - _stepEnd, _clock.Elapsed - paintEnd));
        if (_sound is null)
        {
            _sound = new SoundDevice(_speakers);
            _options.Started?.Invoke();
        }

        NativeHeap.ReleaseWhenDue(_clock.Elapsed);
        AwaitNextFrame();
    }

    protected override void EndRun()
    {
        _starting.Wait();
        Stage.ShowCurtain = null;

        // The game saves while the window and the sound device still exist.
        Stage.Quit();
        if (!_isUnseen && _options.Size is null)
        {
            _memory.Save(_place);
        }

        _sound?.Dispose();
        _painter?.Dispose();
    }

    private static Sdl.Box BoundsOfDisplay(int display) => Sdl.SDL_GetDisplayUsableBounds(display, out var bounds) == 0 ? bounds : default;

    private void TakeOverStage()
    {
        _painter = new GpuPainter(GraphicsDevice);
        _painter.WarmUp();
        _starting.Wait();
        SdlInput.Hook();
        WindowIcon.Set(Window.Handle, _options.Icon);
        _lastStep = _clock.Elapsed;
        IsOpen = true;
        Stage.ShowCurtain = ShowCurtain;
    }

    private void Step()
    {
        var now = _clock.Elapsed;
        Stage.Step((now - _lastStep).TotalSeconds);
        _lastStep = now;
    }

    private void AwaitNextFrame()
    {
        _nextFrame += TimeSpan.FromSeconds(1.0 / Math.Max(1, Time.TargetFrameRate));
        if (_nextFrame < _clock.Elapsed)
        {
            _nextFrame = _clock.Elapsed;
        }

        while (Time.Hurries && _clock.Elapsed < _nextFrame)
        {
            Thread.Sleep(1);
            _frameStart = _clock.Elapsed;
            Step();
            _stepIsLate = _clock.Elapsed > _nextFrame;
        }

        Thread.Sleep(TimeSpan.FromTicks(Math.Max(0, (_nextFrame - _clock.Elapsed).Ticks)));
    }
}
