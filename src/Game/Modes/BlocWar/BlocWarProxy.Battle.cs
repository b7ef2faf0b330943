using static Game.Config.GameConstants;

namespace Game.Modes.BlocWar;

// The fights, whose damage becomes a score for the player and their faction.
public sealed partial class BlocWarProxy
{
    private const int LevelConfig = 459;
    private const int BossAddAttSkillID = 18010101;

    private readonly OwedReport _report;
    private DamageRun? _run;
    private BlocInfo? _infoBefore;

    public BlocWarProxy() => _report = new(() => Data.Report.Key != 0, SendBattleResultToServer);

    public IReadOnlyList<int> Team { get; private set; } = [];

    public bool IsFighting => _run is { IsFighting: true };

    public static void ReturnToWar()
    {
        MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.BigMap, null);
        UIManager.GetInstance().Open<UIBlocWarMainView>();
    }

    public bool IsFavoured(int roleID) => Favoured?.Has(roleID) == true;

    /// <summary>The share that the heroes of the favoured constellation add to the score, by their stars.</summary>
    public float ConstellationBonus(IEnumerable<int> team) => team.Where(IsFavoured).Sum(roleID =>
        TableDatas.TryGetRow("factionclash_zodiacbouns", RoleProxy.GetInstance().GetRolePormotionLevel(roleID), out var row)
            ? row.Float("Effect") : 0);

    /// <summary>Sends these heroes against the boss, one after the other. A fight that is still owed is settled first.</summary>
    public void SetRoles(IReadOnlyList<int> roles)
    {
        if (Data.Report.Key != 0)
        {
            _report.Send(UIManager.GetInstance().HoldTapsUntil(() => SetRoles(roles)));
            return;
        }

        _run?.Dispose();
        Team = roles;
        _run = new DamageRun(
            LEVEL_TYPE_BlocWar, BaseConfig.Int(LevelConfig), new RelayTeam(roles, index => MSG_BlocWarRoleDead.Post(index)))
        {
            Boss = (TableDatas.GetRows("factionclash_bossmultiHP").Select(ReadStage), BossAddAttSkillID, SystemEnum.BlocWar),
            Bonus = SystemsManager.GetInstance().blocWarBuffSystem,
        };
        _run.Enter<UIBlocWarBattleView>();
    }

    /// <summary>Leaves without a score, which costs no hero a fight.</summary>
    public void Exit()
    {
        _run?.Exit<UIBlocWarBattleView>();
        ReturnToWar();
    }

    /// <summary>What a damage is worth, and what the favoured heroes had to do with it.</summary>
    public (int Score, float ConstellationBonus) CalcScore(OperationData damage)
    {
        var (bonus, strength, log) = (ConstellationBonus(Team), GetGroupStrengthBuffValue(GroupID), Math.Max(0, damage.Log));
        Log.Info($"积分 = 伤害{log} * (1+星座加成{bonus}) * 角色数量{Team.Count} * 阵营强度加成{strength}");
        return ((int)MathF.Floor((strength * ((1 + bonus) * log * Team.Count)) + 0.5f), bonus);
    }

    /// <summary>Ends the fight and reports it. The player waits until the server has the score, and is paid then.</summary>
    public void BattleResult(int score)
    {
        _run?.Dispose();
        foreach (var roleID in Team)
        {
            Data.RoleHp[roleID] = Math.Max(0, GetRoleHp(roleID) - 1);
        }

        Wallet.Gain(CURRENCY_TYPE_BLOCWAR_PROGRESSSCORE_COIN, Team.Count, CurrencyObtainPass.阵营活动);
        var report = Data.Report;
        (report.Key, report.Score, report.RoleNum) = (TimeHelper.GetTimeStamp_UTC(), score, Team.Count);
        (report.BestRoleNum, report.Level) = (Team.Count(IsFavoured), (_run?.Stage?.id ?? 1) - 1);
        report.DamageLog = RocketInstanceAwardCalculate.GetInstance().totleDamage.Log;

        // Newer standings may hold the score already, as only the answer to the report is late.
        _infoBefore = blocInfo;
        _report.Send(UIManager.GetInstance().HoldTaps(UIManager.PatienceSeconds).Dispose);
    }

    /// <summary>A fight whose report was cut short by the end of the game.</summary>
    [GameStep(GamePhase.LevelEntered, 27)]
    public void SendWhatIsOwed()
    {
        _infoBefore ??= blocInfo;
        _report.Resume();
    }

    private static RocketInstanceAwardTableData ReadStage(TableDatas.RowHandle row) =>
        new(row.IntID, OperationData.Create(row.Float("HPStage"), row.Int("HPStagePower")))
        {
            level = row.IntID,
            bossSize = row.Float("BossSize"),
            skillLv = row.Int("SkillLv"),
        };

    private void SendBattleResultToServer(Action onAnswered, Action onFailure) => Send<BlocWarBattleResultResonse>(
        GameRequest.Report,
        "blocWarReport",
        _ =>
        {
            SendResult(Data.Report);
            onAnswered();
        },
        onFailure,
        ("score", Data.Report.Score),
        ("power", Data.Report.Score),
        ("key", Data.Report.Key));

    private void SendResult(RTSBlocWarReport report)
    {
        report.Key = 0;
        Data.HighestScore = Math.Max(report.Score, Data.HighestScore);
        if (blocInfo != null && blocInfo == _infoBefore)
        {
            blocInfo.Score += report.Score;
        }

        _infoBefore = null;

        Wallet.Gain(CURRENCY_TYPE_BLOCWAR_EXP_COIN, report.Score, CurrencyObtainPass.阵营活动);
        Wallet.Gain(CURRENCY_TYPE_BLOCWAR_SHOP_COIN, report.RoleNum, CurrencyObtainPass.阵营活动);
        Data.DayBattleTimes++;
        BIEventHelper.SendBlocWarBattleResult(report);
        RTSManager.GetInstance().SaveToServer();
        if (!IsRunning)
        {
            CheckActivity();
        }
    }
}
