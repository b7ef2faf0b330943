namespace Game.Union;

/// <summary>One fight against a union boss: its team, who take turns, its damage stages, and the report that earns its rewards.</summary>
public sealed class UnionBossBattle : SingletonObject<UnionBossBattle>, IChangeUser
{
    private DamageRun? _run;

    public bool IsAttLimitBoss { get; private set; }

    public UnionBossInfoTable Boss { get; private set; } = null!;

    public IReadOnlyList<int> Team => _run?.Team.RoleIDs ?? [];

    public bool IsFighting => _run is { IsFighting: true };

    public IEnumerable<RocketInstanceAwardTableData> Stages => Boss.Stages;

    private static UIManager Views => UIManager.GetInstance();

    private static RocketInstanceAwardCalculate Tracker => RocketInstanceAwardCalculate.GetInstance();

    public static void ReturnToBoss(bool limitBoss)
    {
        MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.Castle, null);
        Views.Open<UIUnionMainView>();
        UIUnionBossView.Show(limitBoss);
    }

    public void ChangeUser() => _run?.Dispose();

    public int GetCollectonUpRoleCount() => IsFighting ? Team.Count(Boss.Fears) : 0;

    public void SetRoles(IReadOnlyList<int> roles, bool limitBoss)
    {
        _run?.Dispose();
        (IsAttLimitBoss, Boss) = (limitBoss, UnionBossProxy.GetInstance().BossOf(limitBoss));
        _run = new DamageRun(GameConstants.LEVEL_TYPE_UnionBoss, Boss.LevelID, roles)
        {
            Boss = (Stages, Boss.BossStrengthSkillID, SystemEnum.UnionBoss),
            RefreshBonus = SystemsManager.GetInstance().unionBossBuffSystem.Refresh,
        };
        _run.Enter<UIUnionBossBattleView>(index => MSG_UnionBossRoleDead.Post(index));
    }

    /// <summary>Leaves without a report, which costs no attack and earns nothing.</summary>
    public void Exit()
    {
        _run?.Exit<UIUnionBossBattleView>();
        ReturnToBoss(IsAttLimitBoss);
    }

    /// <summary>Ends the fight and reports it. The rewards of the shields broken are granted once the server has answered.</summary>
    public UIUnionBossResultModel BattleResult(Action onClose)
    {
        var result = UnionBossReport.ResultOf(Boss, Tracker.totleDamage, onClose);
        _run?.Dispose();
        BIEventHelper.SendUnionBoss(Boss.ID, Boss.BossType, Stages.Take(result.Shields).LastOrDefault()?.level ?? -1);
        Views.OpenTopMask();
        UnionBossReport.GetInstance().Send(Boss.ID, IsAttLimitBoss, result, Views.CloseTopMask);
        return result;
    }
}
