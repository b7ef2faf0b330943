using static Game.Meta.SummonSystemTableDatas;

namespace Game.Meta;

/// <summary>Repeats one summon until it is stopped or a summon fails. The result screen drives it.</summary>
public sealed class AutoSummonFunction
{
    private int _propType;
    private SummonType _summonType;
    private float _interval;
    private float _timer;
    private Action? _onStop;

    public bool AutoSummoning { get; private set; }

    /// <summary>The time between two summons, for a reveal that takes the given time.</summary>
    public static float CalculateSpaceTime(float time) => time + Math.Max(1, 1.15f * time);

    public void StartAutoSummon(int propType, SummonType summonType, float timeSpace, Action? onStopAutoSummonCB)
    {
        (_propType, _summonType, _interval, _onStop) = (propType, summonType, CalculateSpaceTime(timeSpace), onStopAutoSummonCB);
        AutoSummoning = true;
        AutoSummon();
    }

    public void StopAutoSummon()
    {
        AutoSummoning = false;
        _onStop?.Invoke();
    }

    public void OnUpdate(float deltaTime)
    {
        if (AutoSummoning && (_timer += deltaTime) >= _interval)
        {
            _timer = 0;
            AutoSummon();
        }
    }

    private void AutoSummon()
    {
        if (!SummonSystem.GetInstance().Summon(_propType, _summonType, notifyUI: true, auto: true))
        {
            StopAutoSummon();
        }
    }
}
