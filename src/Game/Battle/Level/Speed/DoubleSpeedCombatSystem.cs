namespace Game.Battle;

/// <summary>Owns the time scale of level play: faster after an offer or for card holders, unless a show needs its own.</summary>
public sealed class DoubleSpeedCombatSystem : SingletonObject<DoubleSpeedCombatSystem>, IChangeUser
{
    public const int AdID = 104;

    private const float SlowestScale = 0.05f;

    private readonly List<SpeedScaleItem> _items = [];
    private readonly Scope _running = new();
    private ulong _lastHandle;

    /// <summary>The seconds that one offer grants.</summary>
    public int EffectiveDuration { get; private set; }

    public bool AlreadyInit => EffectiveDuration > 0;

    public float TimeScale => _items.Count == 0 ? 1 : _items[^1].Scale(_items[^1].Age);

    public bool InForce => Math.Abs(TimeScale - GameConstants.DoubleTimeScale) < 0.0001f;

    /// <summary>Whether the player may switch double speed on and off at will.</summary>
    public static bool HasCard => GlobalBuffProxy.GetInstance().HasBuff(GlobalBuffType.Vip28Days);

    private static DoubleSpeedCombatProxy Store => DoubleSpeedCombatProxy.GetInstance();

    private long SecondsLeft => Store.InForceTime + EffectiveDuration - TimeHelper.GetTimeStamp();

    [GameStep(GamePhase.LevelEntered, 11)]
    public void Init()
    {
        Release();
        EffectiveDuration = (int)(Rows<AdTableData>.Find(AdID)?.EffectNum_1 ?? EffectiveDuration);
        if (!HasCard)
        {
            RecoverAdvertiseDouble();
        }

        OnRefresh();
        var timers = Scheduler.Scheduler.GetInstance();
        timers.OnUpdate += OnRefresh;
        _running.Defer(() => timers.OnUpdate -= OnRefresh);
        MSG_GLOBAL_BUFF_CHANGED.Listen(_running, OnGlobalBuffChanged);
    }

    [GameStep(GamePhase.LevelExited, 5)]
    public void Release()
    {
        _running.Dispose();
        _items.Clear();
        OnRefresh();
    }

    public void ChangeUser() => Release();

    /// <summary>Starts the timed double speed; refused for card holders, who have their switch.</summary>
    public bool EnableAdvertiseDouble()
    {
        if (HasCard)
        {
            return false;
        }

        Store.InForceTime = TimeHelper.GetTimeStamp();
        RecoverAdvertiseDouble();
        OnRefresh();
        return true;
    }

    /// <summary>Takes up a double speed that began before a restart, until its end.</summary>
    public void RecoverAdvertiseDouble()
    {
        RemoveScaleByTag(SpeedSource.AdvertiseDouble);
        if (SecondsLeft > 0 && SecondsLeft <= EffectiveDuration)
        {
            Add(SpeedSource.AdvertiseDouble, static _ => GameConstants.DoubleTimeScale);
            return;
        }

        Store.InForceTime = 0;
    }

    public bool IsVIPEnabled() => Has(SpeedSource.VIPDouble);

    /// <summary>False when the switch already stands that way.</summary>
    public bool SetVipEnable(bool flag)
    {
        if (flag == IsVIPEnabled())
        {
            return false;
        }

        if (RemoveScaleByTag(SpeedSource.VIPDouble) == 0)
        {
            Add(SpeedSource.VIPDouble, static _ => GameConstants.DoubleTimeScale);
        }

        OnRefresh();
        return true;
    }

    public bool ToggleInForceStatus() => HasCard && SetVipEnable(!IsVIPEnabled()) && IsVIPEnabled();

    public ulong AddAnnihilationScale()
    {
        RemoveScaleByTag(SpeedSource.Annihilation);
        var handle = Add(SpeedSource.Annihilation, static _ => 1);
        OnRefresh();
        return handle;
    }

    public void RemoveAnnihilationScale()
    {
        RemoveScaleByTag(SpeedSource.Annihilation);
        OnRefresh();
    }

    /// <summary>Sets the scale for some real seconds; a curve over those seconds takes the place of the fixed scale.</summary>
    public ulong AddEffectScale(float scale, Func<float, float>? curve, float duration)
    {
        var handle = Add(SpeedSource.Effect, curve ?? (_ => scale), duration);
        OnRefresh();
        return handle;
    }

    public bool RemoveScaleByHandle(ulong handle) => _items.RemoveAll(item => item.Handle == handle) > 0;

    public int RemoveScaleByTag(SpeedSource tag) => _items.RemoveAll(item => (item.Source & tag) != 0);

    public void OnRefresh()
    {
        for (var i = _items.Count - 1; i >= 0; i--)
        {
            if (HasEnded(_items[i]))
            {
                _items.RemoveAt(i);
            }
        }

        var scale = Math.Max(SlowestScale, TimeScale);
        if (Time.Scale != scale)
        {
            Time.Scale = scale;
            (Has(SpeedSource.AdvertiseDouble) || IsVIPEnabled() ? MSG_DOUBLE_SPEED_COMBAT_ENTER : MSG_DOUBLE_SPEED_COMBAT_EXIT).Post();
        }
    }

    private bool HasEnded(SpeedScaleItem item)
    {
        if (item.Source != SpeedSource.AdvertiseDouble)
        {
            return item.Age >= item.Seconds || (item.Source == SpeedSource.VIPDouble && !HasCard);
        }

        var left = HasCard ? 0 : (int)Math.Max(0, SecondsLeft);
        MSG_DOUBLE_SPEED_COMBAT_TIMER.Post(left);
        return left == 0;
    }

    private bool Has(SpeedSource source) => _items.Exists(item => item.Source == source);

    private ulong Add(SpeedSource source, Func<float, float> scale, float seconds = float.PositiveInfinity)
    {
        _items.Insert(_items.FindLastIndex(item => item.Source <= source) + 1, new SpeedScaleItem(++_lastHandle, source, scale, seconds));
        return _lastHandle;
    }

    private void OnGlobalBuffChanged(GlobalBuffType buff, GlobalBuffStatusType status)
    {
        if (buff == GlobalBuffType.Vip28Days && status == GlobalBuffStatusType.BeforeRemove)
        {
            // The card still counts while its end is announced, so the timed speed can only come back after that.
            RemoveScaleByTag(SpeedSource.VIPDouble);
            _running.After(0, RecoverAdvertiseDouble);
        }
    }
}
