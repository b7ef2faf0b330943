namespace Game.Net;

/// <summary>A request that has not ended yet.</summary>
/// <param name="how">Deed or look, and what the player notices of it.</param>
/// <param name="api">What is asked.</param>
/// <param name="question">Equal for two requests that one answer can serve.</param>
internal sealed class PendingRequest(GameRequest how, string api, string question)
{
    private const float FreshSeconds = 3;

    private readonly IDisposable? _mask = how.HasMask ? UIManager.GetInstance().HoldTaps() : null;
    private Action<Action> _answerHere = UIManager.GetInstance().AnswerHere(how.HasMask);
    private float _secondsOut;
    private bool _isTold;

    public GameRequest How { get; } = how;

    public string Api { get; } = api;

    public string Question { get; } = question;

    public string Queue { get; } = how.Queue ?? api;

    /// <summary>Everything that it tells the server.</summary>
    public required string Content { get; init; }

    public required Action<NetworkConnect.DelReqHeadDate> Send { get; init; }

    /// <summary>Hands the reply over; false for a text that is none.</summary>
    public required Func<string, bool> Read { get; init; }

    public required Action? Fail { get; init; }

    /// <summary>The sending whose answer it waits for; 0 while it waits to be sent.</summary>
    public long Sending { get; private set; }

    public bool IsOut => Sending > 0;

    public bool IsDeed => !How.IsLook;

    public bool IsMaskedDeed => IsDeed && How.HasMask;

    /// <summary>In seconds of the frames that were played, as a stall keeps the answer from being read as well.</summary>
    public float Age { get; private set; }

    /// <summary>So lately sent that an answer is likely to come.</summary>
    public bool IsFresh => IsOut && _secondsOut < FreshSeconds;

    /// <summary>A look that deeds have kept from being answered, and that is out at last.</summary>
    public bool IsPressing => !IsDeed && IsFresh && Age - _secondsOut > FreshSeconds;

    /// <summary>The player has been told that no answer came, although one still counts.</summary>
    public bool IsOverdue { get; private set; }

    public bool IsLike(PendingRequest other) => (Api, Content) == (other.Api, other.Content);

    public void Grow(float seconds) => (Age, _secondsOut) = (Age + seconds, _secondsOut + seconds);

    public void Start(long sending) => (Sending, _secondsOut) = (sending, 0);

    /// <summary>Waits for the same answer as another.</summary>
    public void Join(PendingRequest other) => (Sending, _secondsOut) = (other.Sending, other._secondsOut);

    /// <summary>Whatever is on its way back no longer counts.</summary>
    public void Recall() => Sending = 0;

    /// <summary>Lets the player go on.</summary>
    public void StopWaiting()
    {
        IsOverdue = true;
        _mask?.Dispose();
        _answerHere = How.HasMask ? UIManager.GetInstance().AnswerHere(isDeaf: false) : _answerHere;
        Tell(0);
    }

    /// <param name="text">The server's reply; null when there is none.</param>
    /// <param name="code">The HTTP code, or 0.</param>
    public void End(string? text, long code)
    {
        _mask?.Dispose();
        _answerHere(() =>
        {
            if (text == null || !Read(text))
            {
                Tell(code);
                Fail?.Invoke();
            }
        });
    }

    /// <summary>Ends it without a word, as the player waits for another like it.</summary>
    public void Refuse()
    {
        _isTold = true;
        End(null, 0);
    }

    public void Forget() => _mask?.Dispose();

    private void Tell(long code)
    {
        if (!_isTold)
        {
            _isTold = true;
            How.TellFailure(code);
        }
    }
}
