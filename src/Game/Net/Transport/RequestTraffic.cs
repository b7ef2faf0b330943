namespace Game.Net;

/// <summary>
/// Decides when requests go out and which answers count. What a look shows while a deed is out may be from before or after it, so such a
/// look is asked again once no deed is out. A look may go out while an older one hangs; an answer serves all who have asked before it was
/// sent for. Whoever waits can go on after ten seconds: a look fails then, and the answer to a deed counts until its time-out, or until
/// the player does something else or another ten seconds have kept the game from looking.
/// </summary>
internal sealed class RequestTraffic : SingletonObject<RequestTraffic>, IChangeUser
{
    // A report must not keep what the player waits for back for long.
    private const int ReportSeconds = 5;
    private const int MostDoublings = 2;

    // Nor may a lost answer keep the game from looking.
    private const int MostSecondsWithoutLook = 2 * UIManager.PatienceSeconds;

    // In the order in which they were asked.
    private readonly List<PendingRequest> _pending = [];

    // How often in a row the reports of an API have been given up: each time the next one gets twice as long.
    private readonly Dictionary<string, int> _givenUp = [];
    private long _sendings;

    public RequestTraffic() => Input.Received.Add(inputEvent =>
    {
        if (inputEvent.Kind is InputKind.PointerDown or InputKind.Key)
        {
            GiveUpLostDeeds();
        }
    });

    public void ChangeUser()
    {
        _pending.ForEach(request => request.Forget());
        _pending.Clear();
        _givenUp.Clear();
    }

    public void Add(PendingRequest request)
    {
        var isOutAlready = request.IsMaskedDeed
            && _pending.Exists(other => other is { IsMaskedDeed: true, IsOverdue: false } && other.Question == request.Question);
        if (isOutAlready)
        {
            request.Refuse();
            return;
        }

        _pending.Add(request);
        Advance();
    }

    [GameStep(GamePhase.Frame, 5)]
    internal void Update()
    {
        if (_pending.Count == 0)
        {
            return;
        }

        foreach (var request in _pending)
        {
            request.Grow(Time.UnscaledDelta);
        }

        if (_pending.Find(request => !request.IsOverdue && request.Age > PatienceFor(request)) is { } late)
        {
            late.StopWaiting();
            if (late is { IsDeed: false, How: { IsAwaited: true, IsPatient: false } })
            {
                Log.Error($"Request /{late.Api} has had no answer for {UIManager.PatienceSeconds} s");
                End([late], null, 0);
            }
        }

        if (_pending.Exists(request => !request.IsOut))
        {
            Advance();
        }
    }

    private int PatienceFor(PendingRequest request) => request is { IsDeed: true, How.HasMask: false }
        ? ReportSeconds << _givenUp.GetValueOrDefault(request.Api)
        : UIManager.PatienceSeconds;

    /// <summary>Sends whatever may go out now.</summary>
    private void Advance()
    {
        GiveUp(_pending.FindAll(IsInTheWay));

        while (_pending.Find(MayGo) is { } deed)
        {
            _pending.FindAll(request => !request.IsDeed).ForEach(look => look.Recall());
            Send(deed);
        }

        if (!_pending.Exists(request => request is { IsDeed: true, IsOut: true }))
        {
            SendLooks();
        }
    }

    // Busy hands must not keep a look from ever being answered, and deeds of one queue arrive in their order.
    private bool MayGo(PendingRequest deed) => deed is { IsDeed: true, IsOut: false }
        && !_pending.Exists(other => other.IsPressing || (other is { IsDeed: true, IsOut: true } && other.Queue == deed.Queue));

    // A deed stays a while longer when only the game itself wants to look.
    private bool IsInTheWay(PendingRequest deed) => deed is { IsDeed: true, IsOverdue: true } && _pending.Exists(other =>
        !other.IsOut && (other.How.IsAwaited || deed.Age > MostSecondsWithoutLook));

    // Else the feature that has asked would wait on, and take no tap.
    private void GiveUpLostDeeds()
    {
        if (_pending.Exists(IsLost))
        {
            GiveUp(_pending.FindAll(IsLost));
            Advance();
        }

        static bool IsLost(PendingRequest request) => request is { IsDeed: true, IsOverdue: true, Age: > UIManager.PatienceSeconds };
    }

    private void GiveUp(List<PendingRequest> deeds)
    {
        foreach (var api in deeds.Where(deed => !deed.How.HasMask).Select(deed => deed.Api).Distinct())
        {
            _givenUp[api] = Math.Min(_givenUp.GetValueOrDefault(api) + 1, MostDoublings);
        }

        End(deeds, null, 0);
    }

    private void SendLooks()
    {
        foreach (var alike in _pending.FindAll(request => request is { IsDeed: false, IsOut: false }).GroupBy(look => look.Question))
        {
            var newest = alike.Last();
            var twin = _pending.Find(other => other is { IsDeed: false, IsFresh: true } && other.IsLike(newest));
            if (twin == null)
            {
                Send(twin = newest);
            }

            foreach (var look in alike)
            {
                look.Join(twin);
            }
        }
    }

    private void Send(PendingRequest request)
    {
        var sending = ++_sendings;
        request.Start(sending);
        if (request.IsDeed)
        {
            RTSManager.GetInstance().WhenDeedsMayGo(Go);
        }
        else
        {
            Go();
        }

        void Go()
        {
            if (_pending.Contains(request))
            {
                request.Send((stage, text, code) =>
                {
                    if (stage != ConnectStage.Wait)
                    {
                        Take(request, sending, stage, text, code);
                    }
                });
            }
        }
    }

    private void Take(PendingRequest request, long sending, ConnectStage stage, string text, long code)
    {
        var served = _pending.FindAll(other => request.IsDeed
            ? other == request
            : !other.IsDeed && other.Question == request.Question && other.IsOut && other.Sending <= sending);
        if (served.Count == 0)
        {
            return;
        }

        if (stage != ConnectStage.Success)
        {
            Log.Error($"Request /{request.Api} {stage}, code {code}");
        }
        else
        {
            _givenUp.Remove(request.Api);
        }

        End(served, stage == ConnectStage.Success ? text : null, code);
        Advance();
    }

    private void End(List<PendingRequest> requests, string? text, long code)
    {
        _pending.RemoveAll(requests.Contains);
        requests.ForEach(request => request.End(text, code));
    }
}
