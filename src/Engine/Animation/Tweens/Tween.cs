namespace Engine.Animation;

/// <summary>A change over time that starts by itself in the next tween step and stays safe to query after its end.</summary>
public abstract class Tween : IWaitable, IDisposable
{
    public const int Forever = -1;

    private static readonly List<Tween> Running = [];

    private Action? _onStart;
    private Action? _onComplete;
    private float _delay;
    private float _elapsed;
    private int _loops = 1;
    private int _loop;
    private bool _started;
    private bool _unscaled;
    private bool _inSequence;

    private protected Tween(Node? target)
    {
        Target = target;
        Running.Add(this);
    }

    /// <summary>The node with whose destruction the tween ends.</summary>
    public Node? Target { get; private set; }

    public bool IsDone { get; private set; }

    public bool IsPlaying => !IsDone;

    /// <summary>The length of one loop.</summary>
    public abstract float Duration { get; }

    internal bool IsEndless => _loops < 0;

    internal float TotalDuration => _delay + Duration * Math.Max(1, _loops);

    private protected Ease Ease { get; private set; } = Ease.OutQuad;

    private protected LoopKind LoopKind { get; private set; }

    public static Tween Value(float from, float to, float seconds, Action<float> set)
    {
        Action<float> show = t => set(float.Lerp(from, to, t));
        return new CustomTween(null, seconds, () => show);
    }

    /// <summary>
    /// A tween whose <paramref name="begin"/> reads the start values when it really starts, and gives back what sets the progress.
    /// </summary>
    public static Tween Custom(Node? target, float seconds, Func<Action<float>> begin) => new CustomTween(target, seconds, begin);

    /// <summary>A tween that only waits, then calls back.</summary>
    public static Tween Timer(float seconds, Action? then = null) =>
        new CustomTween(null, seconds, static () => static _ => { }).OnComplete(then);

    /// <summary>Plays the given tweens one after the other.</summary>
    public static Sequence Sequence(params ReadOnlySpan<Tween> members)
    {
        var sequence = new Sequence();
        foreach (var member in members)
        {
            sequence.Then(member);
        }

        return sequence;
    }

    /// <summary>Stops every tween of a node, where it stands or at its end.</summary>
    public static void KillAll(Node target, bool complete = false)
    {
        for (int i = 0, count = Running.Count; i < count; i++)
        {
            if (Running[i]._inSequence || !Running[i].Moves(target))
            {
                continue;
            }

            if (complete)
            {
                Running[i].Complete();
            }

            Running[i].Kill();
        }
    }

    public Tween WithEase(Ease ease)
    {
        Ease = ease;
        return this;
    }

    public Tween WithDelay(float seconds)
    {
        _delay = seconds;
        return this;
    }

    public Tween WithLoops(int count, LoopKind kind = LoopKind.Restart)
    {
        _loops = count == 0 ? 1 : count;
        LoopKind = kind;
        return this;
    }

    public Tween WithTarget(Node target)
    {
        Target = target;
        return this;
    }

    /// <summary>Ignores the time scale.</summary>
    public Tween Unscaled()
    {
        _unscaled = true;
        return this;
    }

    public Tween OwnedBy(Scope owner) => owner.Add(this);

    public Tween OnStart(Action? action)
    {
        _onStart += action;
        return this;
    }

    public Tween OnComplete(Action? action)
    {
        _onComplete += action;
        return this;
    }

    /// <summary>
    /// Plays it anew, from the values that it finds then. A motion that comes again and again is kept for this, and makes no garbage.
    /// </summary>
    public void Replay()
    {
        Renew();
        if (!Running.Contains(this))
        {
            Running.Add(this);
        }
    }

    /// <summary>Stops where it stands, without the completion action.</summary>
    public void Kill() => IsDone = true;

    /// <summary>Jumps to the end and completes; an endless tween just stops.</summary>
    public void Complete()
    {
        if (IsEndless)
        {
            Kill();
        }
        else
        {
            AdvanceGuarded(TotalDuration + 1);
        }
    }

    void IDisposable.Dispose() => Kill();

    internal static void StepAll()
    {
        for (int i = 0, count = Running.Count; i < count; i++)
        {
            if (Running[i] is { _inSequence: false } tween)
            {
                tween.AdvanceGuarded(tween._unscaled ? Time.UnscaledDelta : Time.Delta);
            }
        }

        Running.RemoveAll(static tween => tween.IsDone || tween._inSequence);
    }

    internal static void Reset()
    {
        Running.ForEach(static tween => tween.Kill());
        Running.Clear();
    }

    /// <summary>Leaves the stepping to a sequence.</summary>
    internal void Detach()
    {
        if (_inSequence)
        {
            throw new InvalidOperationException("A tween can be a member of one sequence only.");
        }

        _inSequence = true;
    }

    internal virtual bool Moves(Node node) => Target == node;

    internal virtual void Rewind()
    {
        _elapsed = _loop = 0;
        IsDone = false;
    }

    internal virtual void Renew()
    {
        _started = false;
        Rewind();
    }

    internal void Advance(float seconds)
    {
        IsDone |= Target is { IsDestroyed: true };
        _elapsed += seconds;
        if (IsDone || _elapsed < _delay)
        {
            return;
        }

        if (!_started)
        {
            _started = true;
            _onStart?.Invoke();
            Begin();
        }

        // Its completion may have begun it anew, which waits for the next step.
        while (!IsDone && _started && _elapsed - _delay >= Duration)
        {
            FinishLoop();
        }

        if (!IsDone && _started)
        {
            Show(_elapsed - _delay, _loop);
        }
    }

    private protected virtual void Begin() { }

    private protected virtual void BeginLoop() { }

    /// <summary>Shows the state at a time within a loop.</summary>
    private protected abstract void Show(float time, int loop);

    private void AdvanceGuarded(float seconds)
    {
        if (!Guard.Run(static it => it.Tween.Advance(it.Seconds), (Tween: this, Seconds: seconds), (object?)Target ?? nameof(Tween)))
        {
            Kill();
        }
    }

    private void FinishLoop()
    {
        Show(Duration, _loop);
        if (IsDone)
        {
            return;
        }

        _elapsed -= Duration;
        _loop++;
        if (_loop == _loops || Duration <= 0)
        {
            IsDone = true;
            _onComplete?.Invoke();
            return;
        }

        BeginLoop();
    }
}
