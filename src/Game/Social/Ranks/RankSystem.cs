namespace Game.Social;

/// <summary>The client of the leaderboards. It keeps the last result of each, and asks the server again only after a cool-down.</summary>
public sealed class RankSystem : SingletonObject<RankSystem>, IChangeUser
{
    public const int REQUEST_INTERVAL = 10;

    private static readonly GameRequest Request = GameRequest.Poll with { Timeout = 555000 };

    private static readonly Type[] BoardTypes = [.. AssemblyIndex.ClassesBelow(typeof(RankBoard))];

    private readonly Dictionary<RankType, RankBoard> _boards =
        BoardTypes.Select(type => (RankBoard)Activator.CreateInstance(type)!).ToDictionary(board => board.Type);

    private readonly Dictionary<RankType, RequestState> _states = [];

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

    public bool IsRequesting(RankType rankType) => _states.GetValueOrDefault(rankType) is { Requesting: true };

    /// <summary>The last result, however old.</summary>
    public ServerRankData? GetCached(RankType rankType) => _states.GetValueOrDefault(rankType)?.Data;

    /// <summary>
    /// The board comes as <see cref="MSG_RANK_REFRESH"/>; during the cool-down at once, from the cache.
    /// The callback hears only the answer of a request that this call sent, and null when that failed.
    /// </summary>
    public void RequestData(RankType rankType, Action<ServerRankData?>? callBack = null, object? data = null)
    {
        if (IsCoolingDown(rankType) && !IsRequesting(rankType) && IsSystemOpen(rankType)
            && GetCached(rankType) is { } cached && GetBoard(rankType)?.IsAbout(cached, data) == true)
        {
            MSG_RANK_REFRESH.Post(rankType, cached);
            return;
        }

        RequestDataForce(rankType, callBack, data);
    }

    /// <summary>Asks whatever the cool-down says, but not for a locked board, nor while a request is under way.</summary>
    public void RequestDataForce(RankType rankType, Action<ServerRankData?>? callBack = null, object? data = null)
    {
        if (GetBoard(rankType) is not { } board || IsRequesting(rankType) || !IsSystemOpen(rankType))
        {
            return;
        }

        var state = _states[rankType] = _states.GetValueOrDefault(rankType) ?? new RequestState();
        if (board.Api == "")
        {
            Publish(rankType, state, board.BuildLocally(), callBack);
            return;
        }

        state.Requesting = true;
        board.Ask(Request, data, result =>
        {
            state.Requesting = false;
            state.AnsweredAt = result == null ? state.AnsweredAt : TimeHelper.GetTimeStamp_UTC();
            Publish(rankType, state, result, callBack);
        });
    }

    /// <summary>The position known now, or -1; once the cool-down is over it also asks again.</summary>
    public int GetMyRank(RankType rankType, Action<ServerRankData?>? callBack = null)
    {
        if (!IsCoolingDown(rankType))
        {
            RequestData(rankType, callBack);
        }

        return GetCached(rankType)?.selfRank ?? ServerRankData.Unlisted;
    }

    /// <summary>The player's score as a board of <see cref="ScoreRank"/> lists it, 0 when it does not; nothing after a failure.</summary>
    public void GetListedScore(RankType rankType, Action<int> callBack)
    {
        if (IsCoolingDown(rankType))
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

    private static void Publish(RankType rankType, RequestState state, ServerRankData? data, Action<ServerRankData?>? callBack)
    {
        if (data != null)
        {
            state.Data = data;
            MSG_RANK_REFRESH.Post(rankType, data);
        }

        callBack?.Invoke(data);
    }

    // By the clock, as no timer runs while the game is paused.
    private bool IsCoolingDown(RankType rankType) =>
        _states.GetValueOrDefault(rankType) is { } state
        && TimeHelper.GetTimeStamp_UTC() - state.AnsweredAt is >= 0 and < REQUEST_INTERVAL;

    private void RefreshRequestState()
    {
        var now = OldMailSystem.GetTimeStamp();
        if (now >= Profile.RefreshTimestamp)
        {
            Profile.RefreshTimestamp = OldMailSystem.TonightTimeStamp(now, isTomorrow: true);
        }

        var hasGift = RankRewards.IsWaiting(RankType.STAGE) || RankRewards.IsWaiting(RankType.TOWER);
        MSG_RANK_ENTRY_REFRESH.Post(hasGift ? 1 : 0, RedpointNode.ePointType.Redpoint);
    }

    private sealed class RequestState
    {
        public bool Requesting { get; set; }
        public long AnsweredAt { get; set; }
        public ServerRankData? Data { get; set; }
    }
}
