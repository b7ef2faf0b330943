using Newtonsoft.Json;

/// <summary>The client of the leaderboards. It keeps the last result of each, and asks the server again only after a cool-down.</summary>
public sealed class RankSystem : SingletonObject<RankSystem>, IChangeUser
{
    public const int REQUEST_INTERVAL = 10;

    private const int TickMilliseconds = 1000;
    private const int TimeoutMilliseconds = 555000;

    private readonly Dictionary<RankType, RequestState> _states = [];
    private IDisposable? _tick;

    private static PlayerInfoProxy Profile => PlayerInfoProxy.GetInstance();

    /// <summary>Null for a text that is not a <typeparamref name="T"/>.</summary>
    public static T? JsonToObj<T>(string jsonString) where T : class
    {
        try
        {
            return JsonConvert.DeserializeObject<T>(jsonString);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    [GameStep(GamePhase.StartUp, 20)]
    public void Init()
    {
        ChangeUser();
        _states[RankType.STAGE] = new RequestState("stagerank");
        _tick = SingletonManager.UserScope.Every(TickMilliseconds, RefreshRequestState);
    }

    public void ChangeUser()
    {
        _tick?.Dispose();
        _states.Clear();
    }

    public RankCsv? GetCsv(RankType rankType) => Rows<RankCsv>.Find((int)rankType);

    public bool IsSystemOpen(RankType rankType) => GetCsv(rankType) is { } csv && SystemManagement.IsSystemOpen(csv.SystemID);

    public bool IsRequesting(RankType rankType) => _states.GetValueOrDefault(rankType) is { Requesting: true };

    /// <summary>The last result, however old.</summary>
    public ServerRankData? GetCached(RankType rankType) => _states.GetValueOrDefault(rankType)?.Data;

    /// <summary>The board comes as <see cref="MSG_RANK_REFRESH"/>; during the cool-down at once, from the cache.</summary>
    public void RequestData(RankType rankType)
    {
        if (!_states.TryGetValue(rankType, out var state) || state.Requesting || !IsSystemOpen(rankType))
        {
            return;
        }

        if (state is { LeftTime: > 0, Data: { } cached })
        {
            MSG_RANK_REFRESH.Post(rankType, cached);
            return;
        }

        state.Requesting = true;
        NetWorkHelper.UserGetRequest(state.Url, TimeoutMilliseconds, [], (stage, text, _) => OnReply(rankType, state, stage, text));
    }

    private void OnReply(RankType rankType, RequestState state, ConnectStage stage, string text)
    {
        // An answer that outlived its login belongs to another player.
        if (stage == ConnectStage.Wait || _states.GetValueOrDefault(rankType) != state)
        {
            return;
        }

        state.Requesting = false;
        if (stage != ConnectStage.Success || ServerRankData.ToServerRankData(rankType, text) is not { } data)
        {
            Log.Error($"Request {rankType} {(stage == ConnectStage.Success ? "Unreadable" : stage)} ");
            return;
        }

        (state.LeftTime, state.Data) = (REQUEST_INTERVAL, data);
        MSG_RANK_REFRESH.Post(rankType, data);
    }

    private void RefreshRequestState()
    {
        foreach (var state in _states.Values)
        {
            state.LeftTime--;
        }

        var now = OldMailSystem.GetTimeStamp();
        if (now >= Profile.RefreshTimestamp)
        {
            Profile.RefreshTimestamp = OldMailSystem.TonightTimeStamp(now, isTomorrow: true);
        }

        MSG_RANK_ENTRY_REFRESH.Post(RankRewards.IsWaiting(RankType.STAGE) ? 1 : 0, RedpointNode.ePointType.Redpoint);
    }

    private sealed class RequestState(string url)
    {
        public string Url { get; } = url;
        public bool Requesting { get; set; }
        public int LeftTime { get; set; }
        public ServerRankData? Data { get; set; }
    }
}
