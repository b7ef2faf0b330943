namespace Game.Modes.Stronghold;

/// <summary>A live altar. It yields only with a hero on it, and most with one of its own sign who has the level it asks for.</summary>
public sealed class StrongholdEntity(RTSStrongholdEntity record)
{
    public const int MaxLevel = 100;

    private const int LowLevelFactorRow = 48;
    private const int UnmatchedFactorRow = 49;
    private const int MatchedFactorRow = 388;
    private const float FullWithin = 0.1f;

    public RTSStrongholdEntity Record { get; } = record;

    public AltarRow Row { get; } = Rows<AltarRow>.Get(record.Id);

    public TimeBasedAccumulator Coin { get; } = new(record.Coin, Rows<AltarRow>.Get(record.Id).OutputTime);

    public bool HaveTroop => Record.Troop > 0;

    public int TroopLevel => HaveTroop ? SystemsManager.GetInstance().roleSystem.GetRole_Level_Exp(Record.Troop).Level : 0;

    public bool HaveDebuff => HaveTroop && TroopLevel < Row.LvRequire;

    public bool IsSuited => HaveTroop && Row.Suits(Record.Troop);

    public OperationData Stored => Coin.GetValue().Round();

    /// <summary>Also true without a hero, when there is no room at all.</summary>
    public bool IsFull => Capacity - Coin.GetValue() < (OperationData)FullWithin;

    public float YieldPerStep => !Record.Unlocked || !HaveTroop ? 0
        : (Row.YieldArg2 + (Row.YieldArg1 * Record.Level))
            * (HaveDebuff ? BaseConfig.Float(LowLevelFactorRow) : 1)
            * BaseConfig.Float(IsSuited ? MatchedFactorRow : UnmatchedFactorRow);

    public OperationData Capacity => YieldPerStep * Row.MaxTime * Coin.maxValue.GetValue(TimeHelper.GetTimeStamp(true));

    public OperationData LevelUpPrice => MathF.Floor(Row.CostArg1 * MathF.Exp(Row.CostArg2 * Record.Level));

    public void SetCurrentTime(long now)
    {
        if (Coin.IsDue(now))
        {
            Coin.SetCurrentTime(now, YieldPerStep, Capacity);
        }
    }

    public bool TryLevelUp()
    {
        if (Record.Level >= MaxLevel || !CoinProxy.GetInstance().TrySpend(Row.LvUpCurrencyID, LevelUpPrice, CurrencyObtainPass.部落))
        {
            return false;
        }

        Record.Level++;
        MSG_STRONGHOLD_LEVELUP.Post(Row.ID);
        return true;
    }
}
