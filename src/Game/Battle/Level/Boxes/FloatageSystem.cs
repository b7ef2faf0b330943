namespace Game.Battle;

/// <summary>The rules and the daily count of the reward boxes that float across the street.</summary>
public sealed class FloatageSystem : ArchiveStore<FloatageSystem, RTSFloatage>
{
    private const int DailyLimitRow = 32;
    private const int IntervalRow = 33;
    private const int StayRow = 34;

    /// <summary>How long a box stays, in milliseconds.</summary>
    public int FloatingTime => BaseConfig.Int(StayRow);

    /// <summary>A fresh wait before the next box, in milliseconds.</summary>
    public int GetInterval() => Rng.Range(BaseConfig.Int(IntervalRow, 1), BaseConfig.Int(IntervalRow, 2));

    public bool HaveCount() => Data.RewardCount < BaseConfig.Int(DailyLimitRow);

    public int GetHistoryCount() => Data.HistoryCount;

    public void ResetCount() => Data.RewardCount = 0;

    public FloatageEntity CreateBox() => Rng.Pick(Rows<FloatageEntity>.All);

    public void AdvanceCount()
    {
        Data.RewardCount++;
        Data.HistoryCount++;
        MSG_TASK_COLLECT_FLOTAGE_BOX_AWARD.Post();
    }

    /// <summary>Counts a box and grants what it holds.</summary>
    public DropResult Claim(FloatageEntity box)
    {
        AdvanceCount();
        return box.DropID < 1 ? new DropResult() : DropSystem.GetInstance().Drop(box.DropID, CurrencyObtainPass.飞行宝箱);
    }

    // The day can change before any view exists, right after the save is loaded.
    [GameStep(GamePhase.Created, 100)]
    private void Init() => MSG_PAST_DAYS.Listen(SingletonManager.GameScope, _ => ResetCount());
}
