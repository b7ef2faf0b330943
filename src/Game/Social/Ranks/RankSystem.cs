namespace Game.Social;

/// <summary>The client of the leaderboards. It keeps the last result of each, and asks the server again only after a cool-down.</summary>
public sealed class RankSystem : SingletonObject<RankSystem>, IChangeUser
{
    public const int REQUEST_INTERVAL = 10;

    private static readonly GameRequest Request = GameRequest.PatientLook with { Timeout = 555000 };

    private static readonly Type[] BoardTypes = [.. AssemblyIndex.ClassesBelow(typeof(RankBoard))];

    private readonly Dictionary<RankType, RankBoard> _boards =
        BoardTypes.Select(type => (RankBoard)Activator.CreateInstance(type)!).ToDictionary(board => board.Type);

    // An event that runs several times at once has a board for each run.
    private readonly Dictionary<(RankType Type, object? Subject), RequestState> _states = [];

    private static PlayerInfoProxy Profile => PlayerInfoProxy.GetInstance();

    /// <summary>Null for a text that is not a <typeparamref name="T"/>.</summary>
    public static T? JsonToObj<T>(string jsonString) where T : class =>
        ReplyReader.TryRead<T>(jsonString, out var reply, out _) ? reply : null;

    [GameStep(GamePhase.StartUp, 20)]
    public void Init() => SingletonManager.UserScope.EverySecond(RefreshRequestState);

    public void ChangeUser() => _states.Clear();

    public RankBoard? GetBoard(RankType rankType) => _boards.GetValueOrDefault(rankType);

    public RankCsv? GetCsv(RankType rankType) => Rows<RankCsv>.Find((int)rankType);

    public bool IsSystemOpen(RankType rankType) => GetCsv(rankType) is { } csv && SystemManagement.IsSystemOpen(csv.SystemID);

    /// <summary>Whether an answer may be waited for; one that takes longer is shown all the same when it comes.</summary>
    public bool IsRequesting(RankType rankType, object? data = null) =>
        _states.GetValueOrDefault((rankType, data)) is { IsAwaited: true };

    /// <summary>The last result, however old.</summary>
    public ServerRankData? GetCached(RankType rankType, object? data = null) => _states.GetValueOrDefault((rankType, data))?.Data;

    /// <summary>
    /// The board comes as <see cref="MSG_RANK_REFRESH"/>; during the cool-down at once, from the cache.
    /// The callback hears only the answer to a request, and null when that failed or takes too long.
    /// </summary>
    /// <param name="data">Which of several boards is meant, for an event that has them.</param>
    public void RequestData(RankType rankType, Action<ServerRankData?>? callBack = null, object? data = null)
    {
        if (IsCoolingDown(rankType, data) && IsSystemOpen(rankType) && GetCached(rankType, data) is { } cached)
        {
            var known = _states[(rankType, data)].Data = GetBoard(rankType)!.Update(cached);
            MSG_RANK_REFRESH.Post(rankType, known);
            return;
        }

        RequestDataForce(rankType, callBack, data);
    }

    /// <summary>Asks whatever the cool-down says, but not for a locked board.</summary>
    public void RequestDataForce(RankType rankType, Action<ServerRankData?>? callBack = null, object? data = null)
    {
        if (GetBoard(rankType) is not { } board || !IsSystemOpen(rankType))
        {
            return;
        }

        var state = _states[(rankType, data)] = _states.GetValueOrDefault((rankType, data)) ?? new RequestState();
        state.OnAnswer += callBack;
        if (board.Api == "")
        {
            var standings = board.BuildLocally();
            Take(board, state, standings, standings != null);
        }
        else if (!state.IsAwaited)
        {
            state.AskedAt = Time.RealTime;
            board.Ask(Request, data, (result, isAnswered) =>
            {
                // A refusal counts as an answer too. It leaves the rows that are known, and without any it is shown as a failure.
                state.AnsweredAt = isAnswered ? TimeHelper.GetTimeStamp_UTC() : state.AnsweredAt;
                Take(board, state, result, isAnswered);
            });
        }
    }

    /// <summary>The position known now, or -1; once the cool-down is over it also asks again.</summary>
    public int GetMyRank(RankType rankType, Action<ServerRankData?>? callBack = null)
    {
        if (!IsCoolingDown(rankType, null))
        {
            RequestData(rankType, callBack);
        }

        return GetCached(rankType)?.selfRank ?? ServerRankData.Unlisted;
    }

    /// <summary>The player's score as a board of <see cref="ScoreRank"/> lists it, 0 when it does not; nothing after a failure.</summary>
    public void GetListedScore(RankType rankType, Action<int> callBack)
    {
        if (IsCoolingDown(rankType, null))
        {
            Read(GetCached(rankType));
        }
        else
        {
            RequestData(rankType, Read);
        }

        void Read(ServerRankData? data)
        {
            if (data != null)
            {
                callBack((data.rankData.FindLast(row => row.Uid == User.UserID) as ScoreRank)?.Score ?? 0);
            }
        }
    }

    private static void Take(RankBoard board, RequestState state, ServerRankData? answer, bool isNews)
    {
        var data = answer == null ? null : board.Update(answer);
        state.Data = data ?? state.Data;
        if (isNews && state.Data != null)
        {
            MSG_RANK_REFRESH.Post(board.Type, state.Data);
        }

        state.Answer(data);
    }

    // By the clock, as no timer runs while the game is paused.
    private bool IsCoolingDown(RankType rankType, object? data) =>
        _states.GetValueOrDefault((rankType, data)) is { } state
        && TimeHelper.GetTimeStamp_UTC() - state.AnsweredAt is >= 0 and < REQUEST_INTERVAL;

    private void RefreshRequestState()
    {
        FindLate()?.Answer(null);
        var now = OldMailSystem.GetTimeStamp();
        if (now >= Profile.RefreshTimestamp)
        {
            Profile.RefreshTimestamp = OldMailSystem.TonightTimeStamp(now, isTomorrow: true);
        }

        var hasGift = RankRewards.IsWaiting(RankType.STAGE) || RankRewards.IsWaiting(RankType.TOWER);
        MSG_RANK_ENTRY_REFRESH.Post(hasGift ? 1 : 0, RedpointNode.ePointType.Redpoint);
    }

    // One a second is soon enough, and costs nothing while there is none.
    private RequestState? FindLate()
    {
        foreach (var state in _states.Values)
        {
            if (state is { AskedAt: > 0, IsAwaited: false })
            {
                return state;
            }
        }

        return null;
    }

    private sealed class RequestState
    {
        /// <summary>0 while no answer is due.</summary>
        public double AskedAt { get; set; }

        public long AnsweredAt { get; set; }
        public ServerRankData? Data { get; set; }
        public Action<ServerRankData?>? OnAnswer { get; set; }
        public bool IsAwaited => AskedAt > 0 && Time.RealTime - AskedAt < UIManager.PatienceSeconds;

        public void Answer(ServerRankData? data)
        {
            var waiting = OnAnswer;
            (AskedAt, OnAnswer) = (0, null);
            waiting?.Invoke(data);
        }
    }
}
