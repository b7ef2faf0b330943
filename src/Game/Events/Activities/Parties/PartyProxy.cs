namespace Game.Events.Activities;

/// <summary>The store of a party. A run begins and ends with the activity, and is resumed at a login while the same one plays.</summary>
public abstract class PartyProxy<TSelf, TData>(ActivityType type) : ArchiveStore<TSelf, TData>
    where TSelf : PartyProxy<TSelf, TData>, new()
    where TData : ArchivesModelBase, IArchiveRoot<TData>, IPartyData
{
    public ActivityBundle? Bundle => ActivitySystem.GetInstance().GetPlayingActivityBundle(type);

    public bool IsPlaying() => Bundle != null;

    /// <summary>Forgets the run and grants nothing.</summary>
    public virtual void ClearAll() => Data.Id = 0;

    /// <summary>Forgets a run that ended while the player was away.</summary>
    internal void ClearEnded()
    {
        if (Data.Id != 0 && !IsPlaying())
        {
            ClearAll();
        }
    }

    /// <summary>Reads the parameters of the activity, at every start and resumption.</summary>
    protected abstract void InitActConfig(ActivityInfo info);

    protected virtual void ActivityStart(ActivityInfo info)
    {
        ClearAll();
        Data.Id = UIHelper.ParseInt(info.Id);
    }

    /// <summary>Pairs two lists of parameters, which must be equally long.</summary>
    protected static Dictionary<int, TValue>? Pair<TValue>(int[] keys, TValue[] values)
    {
        if (keys.Length == values.Length)
        {
            return keys.Zip(values).ToDictionary();
        }

        Log.Error($"配置错误。{string.Join('&', keys)} 和{string.Join('&', values)}长度不一致");
        return null;
    }

    protected void ListenToCalendar()
    {
        var scope = SingletonManager.UserScope;
        MSG_ACTIVITY_START.Listen(scope, (bundle, _) => OnActivityStart(bundle.activityInfo));
        MSG_ACTIVITY_END.Listen(scope, bundle => OnActivityClose(bundle.activityInfo));

        // A party that follows itself has the id of the one before.
        MSG_ACTIVITY_CLEAR_DATA.Listen(scope, OnActivityClose);
    }

    private void OnActivityStart(ActivityInfo info)
    {
        if (info.activityType != type)
        {
            return;
        }

        if (info.Id != $"{Data.Id}")
        {
            ActivityStart(info);
        }

        InitActConfig(info);
    }

    private void OnActivityClose(ActivityInfo info)
    {
        if (info.activityType == type)
        {
            ClearAll();
        }
    }
}
