using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>Sums the damage of a damage race, and lets the shown bars and boxes catch up with it frame by frame.</summary>
public sealed class RocketInstanceAwardCalculate : SingletonObject<RocketInstanceAwardCalculate>, IChangeUser
{
    private const long EasingSteps = 30;

    private readonly List<int> _stageIDs = [];
    private OperationData _shownDamage;

    /// <summary>The raid last entered, whose boss brings stages of its own.</summary>
    public DamageRun? Raid { get; set; }

    public RocketInstanceAwardData tableDatas { get; private set; } = RocketInstanceAwardData.Load(LEVEL_TYPE_ROKECT);

    public OperationData totleDamage { get; private set; }

    public IReadOnlyList<int> awardIDList => _stageIDs;

    public int awardBoxCount { get; private set; }

    public float currentHpBarProgressValue { get; private set; } = 1;

    /// <summary>0 between fights, when no hit is counted.</summary>
    public int LevelType { get; private set; }

    public void ResetTable(int levelType)
    {
        tableDatas = Raid is { Boss: { } boss } && Raid.LevelType == levelType
            ? new RocketInstanceAwardData(boss.Stages)
            : RocketInstanceAwardData.Load(levelType);
        LevelType = levelType;
    }

    /// <summary>Counts no further hit. The bars and boxes stay where the whole damage has brought them.</summary>
    public void Finish()
    {
        currentHpBarProgressValue = GetCurrentProgress(_shownDamage = totleDamage);
        ResetTable(0);
    }

    public void Reset()
    {
        totleDamage = _shownDamage = OperationData.Zero;
        (currentHpBarProgressValue, awardBoxCount, LevelType) = (1, 0, 0);
        _stageIDs.Clear();
    }

    public void ChangeUser() => Reset();

    public void UpdateTotleDamage(OperationData total) => totleDamage = total;

    /// <summary>Counts a hit; in a raid it answers whether the boss has reached a new stage, and its size there.</summary>
    public (bool StagePassed, float Scale) AddTotleDamage(OperationData damage)
    {
        if (LevelType == 0)
        {
            return (false, 0);
        }

        totleDamage += damage;
        var reached = Ease();
        if (LevelType is LEVEL_TYPE_BlocWar or LEVEL_TYPE_UnionBoss)
        {
            (LevelType == LEVEL_TYPE_BlocWar ? MSG_ACTIVITY_BLOCWAR_HPChange : MSG_ACTIVITY_UNION_HPChange).Post();
        }

        return (reached != null, reached?.bossSize ?? 0);
    }

    public void Update() => Ease();

    public OperationData GetReductionOfPerFrame() =>
        OperationData.Max((totleDamage - _shownDamage) / (OperationData)EasingSteps, OperationData.One);

    /// <summary>Takes the stages and boxes of a damage, and answers what it leaves of the last stage's bar.</summary>
    public float GetCurrentProgress(OperationData damage)
    {
        (awardBoxCount, var fill) = tableDatas.Mate(damage, _stageIDs);
        return fill;
    }

    /// <summary>The stages and boxes of a damage total, without a fight and without waiting for the bars.</summary>
    public int SweepingDungeonCalculate(OperationData totalDamage, List<int> stageIDs) => tableDatas.Mate(totalDamage, stageIDs).Boxes;

    [GameStep(GamePhase.StartUp, 11, 2)]
    internal static void Register() => BattleHooks.GetInstance().AddTotalDamage = GetInstance().AddTotleDamage;

    // Answers the stage that a raid boss has newly reached.
    private RocketInstanceAwardTableData? Ease()
    {
        if (_shownDamage >= totleDamage)
        {
            return null;
        }

        // A step too small for the big number's digits would never arrive.
        var next = _shownDamage + GetReductionOfPerFrame();
        _shownDamage = next == _shownDamage ? totleDamage : OperationData.Min(next, totleDamage);
        var boxesBefore = awardBoxCount;
        currentHpBarProgressValue = GetCurrentProgress(_shownDamage);
        if (awardBoxCount <= boxesBefore || Raid?.LevelType != LevelType)
        {
            return null;
        }

        var stage = tableDatas.GetDataByIndex(awardBoxCount - 1);
        Raid.UpdateEquipSkillLv(stage);
        return stage;
    }
}
