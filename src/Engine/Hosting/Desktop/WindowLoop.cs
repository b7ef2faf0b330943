using System.Diagnostics;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework;

namespace Engine;

/// <summary>The window and its loop: one step of the stage and one picture for each frame, at the target rate.</summary>
internal sealed partial class WindowLoop : Xna.Game
{
    /// <summary>Nothing between two steps takes as long, unless the machine slept or the process was stopped.</summary>
    private static readonly TimeSpan Suspension = TimeSpan.FromSeconds(10);

    private readonly WindowOptions _options;
    private readonly SpeakerOutput _speakers;
    private readonly Task _starting;
    private readonly WindowPlace _memory;
    private readonly Stopwatch _clock = Stopwatch.StartNew();
    private readonly WindowPlacement _place;
    private readonly bool _isUnseen;
    private int _backdropsDue = 1;
    private bool _isArranged;
    private bool _isRaised;
    private bool _stepIsLate;
    private int _framesShown = 1;
    private WindowFrame? _frame;
    private GpuPainter? _painter;
    private SoundDevice? _sound;
    private TimeSpan _lastStep;
    private DateTimeOffset _lastSeen = DateTimeOffset.MaxValue;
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

        _place = _memory.Choose(WindowFrame.FindDisplays());
        if (options.Size is var (width, height))
        {
            _place = new(_place.Content with { Width = width, Height = height }, _place.Borders);
        }

        _ = new Xna.GraphicsDeviceManager(this)
        {
            GraphicsProfile = GraphicsProfile.HiDef,
            PreferredDepthStencilFormat = DepthFormat.Depth24Stencil8,
            PreferredBackBufferWidth = _place.Content.Width,
            PreferredBackBufferHeight = _place.Content.Height,
        };
        (IsFixedTimeStep, IsMouseVisible, InactiveSleepTime) = (false, true, TimeSpan.Zero);
        Window.AllowUserResizing = true;
    }

    /// <summary>Whether the window has opened and the stage has been handed over to it.</summary>
    public bool IsOpen { get; private set; }

    private bool IsPictureDue => !Stage.IsHidden && _framesShown >= Screen.FramesPerPicture;

    /// <summary>Call once it has run.</summary>
    public void Close()
    {
        if (_sound is not { Hangs: true })
        {
            Dispose();
            return;
        }

        // The library would wait for the sound server, also if this were collected. The end of the process closes the rest.
        _ = GCHandle.Alloc(this);
        Sdl.SDL_HideWindow(Window.Handle);
    }

    protected override void Initialize()
    {
        base.Initialize();
        Window.Title = _options.Title;

        // Only this is the window that stays.
        _frame = new WindowFrame(Window.Handle, _place);
        _frame.Prepare();
        Sdl.SDL_StopTextInput();
    }

    protected override void Update(Xna.GameTime gameTime)
    {
        if (_backdropsDue > 0)
        {
            return;
        }

        if (!IsOpen)
        {
            TakeOverStage();
        }

        _frame!.Follow();
        RaiseWhenAsked();
        Screen.Resize(GraphicsDevice.PresentationParameters.BackBufferWidth, GraphicsDevice.PresentationParameters.BackBufferHeight);
        Stage.SetFocus(IsActive);
        if (!IsActive)
        {
            SdlInput.WatchForMissedRelease();
        }

        Stage.SetHidden(_frame.IsMinimised);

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
            EndBackdrop();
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
            _memory.Save(_frame!.Placement);
        }

        _sound?.Dispose();
        _painter?.Dispose();
    }

    // The first one goes into the window as it opens. A window that grows then needs another, once the library has heard of it.
    private void EndBackdrop()
    {
        _backdropsDue--;
        if (!_isArranged)
        {
            _isArranged = true;
            _options.Opened?.Invoke();
            _backdropsDue += _options.Size is null && _frame!.Arrange() ? 2 : 0;
        }
    }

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

    // A window that has been closed still gets this frame, but not the next.
    private void RaiseWhenAsked()
    {
        if (_isRaised)
        {
            (_isRaised, WindowHost.RaiseRequested) = (false, false);
        }
        else if (WindowHost.RaiseRequested)
        {
            _isRaised = true;
            _frame!.Raise();
        }
    }

    private void Step()
    {
        // The wall clock goes on while the machine sleeps. Nobody announces it, so the game hears of both ends at once.
        if (DateTimeOffset.UtcNow - _lastSeen > Suspension)
        {
            Stage.SetPaused(true);
            Stage.SetPaused(false);
        }

        var now = _clock.Elapsed;
        Stage.Step((now - _lastStep).TotalSeconds);
        _lastStep = now;
        _lastSeen = DateTimeOffset.UtcNow;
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
