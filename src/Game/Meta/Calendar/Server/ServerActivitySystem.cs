/*
 * Keeps the activities that the server schedules in step with the server's time. Init asks for the
 * list, and Receive replaces _activities with the reply, notes in _serverLead how far the server
 * is ahead and announces the states. Update then moves each activity on by the local clock plus
 * that lead, and announces only changes.
 */
namespace Game.Meta;

/// <summary>The activities that the server schedules: fetched at login, then moved through their states by the clock.</summary>
public sealed class ServerActivitySystem : SingletonObject<ServerActivitySystem>, IChangeUser
{
    /// <summary>
    /// The order in which states go out after a fetch. CLOSE is not in it, so closed activities are
    /// passed over there.
    /// </summary>
    private static readonly ActivityState[] AnnouncementOrder = [ActivityState.PLAY, ActivityState.CD, ActivityState.PRE];

    private readonly List<ServerActivity> _activities = [];
    private long _serverLead;

    [GameStep(GamePhase.StartUp, 47, 2)]
    public void Init()
    {
        SingletonManager.UserScope.EverySecond(Update);
        RequestData();
    }

    public void RequestData() => GameRequest.Poll.Get<ActiveResp>("activeinfo", Receive);

    public void RequestClear(int[] ids) =>
        NetWorkHelper.Request<object>("clearactive", _ => { }, onError: null, ("expireActive", new ExpireActiveReq(ids)));

    public ServerActivity? GetActivityById(int id) => _activities.Find(activity => activity.Id == id);

    public ServerActivity? GetActivityByType(int type) => _activities.Find(activity => activity.Type == type);

    public ActivityState GetActivityState(int id) => GetActivityById(id)?.activityState ?? ActivityState.CLOSE;

    public void ChangeUser() => _activities.Clear();

    internal void Receive(ActiveResp reply)
    {
        // Server time 1000 against local 940 gives 60, so at local 945 the activities are judged
        // at 1005.
        _serverLead = reply.NowTimeStamp - TimeHelper.GetTimeStamp_UTC();
        _activities.Clear();
        foreach (var times in reply.ActiveInfo.DistinctBy(times => times.ActiveId))
        {
            if (Rows<EventOpenRow>.Find(times.ActiveId) is { } row)
            {
                _activities.Add(new ServerActivity(times, row.Type));
                // Sets the first state without announcing it, so that the next tick does not take
                // it for a change.
                _activities[^1].Update(reply.NowTimeStamp);
            }
        }

        // The call to clear expired data goes out before the states, so that it cannot wipe what
        // listeners set up on hearing them.
        if (reply.ExpireActive.Length > 0)
        {
            RequestClear(reply.ExpireActive);
            Array.ForEach(reply.ExpireActive, MSG_SERVER_ACTIVITY_CLEAR_DATA.Post);
        }

        foreach (var activity in AnnouncementOrder.SelectMany(state => _activities.Where(activity => activity.activityState == state)))
        {
            Announce(activity);
        }
    }

    private static void Announce(ServerActivity activity) =>
        MSG_SERVER_ACTIVITY_CHANGE_STATE.Post(activity.Id, activity.Type, activity.activityState);

    private void Update()
    {
        foreach (var activity in _activities)
        {
            if (activity.Update(TimeHelper.GetTimeStamp_UTC() + _serverLead))
            {
                Announce(activity);
            }
        }
    }
}
