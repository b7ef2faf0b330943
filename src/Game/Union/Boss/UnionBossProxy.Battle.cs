namespace Game.Union;

/// <summary>A fight: its team, who take turns, and the report that earns its rewards.</summary>
public sealed partial class UnionBossProxy : IMultiRoleBattle
{
    public const int MaxRoleCount = 4;

    private DamageRun? _run;
    private int _dailyBossID;

    /// <summary>Whether the fight at hand, or the last one, is against the limited boss.</summary>
    public bool IsAttLimitBoss { get; set; }

    /// <summary>The team of the last fight in its order.</summary>
    public List<RTSMember> members { get; } = [];

    public bool IsFighting => _run is { IsFighting: true };

    private static UIManager Views => UIManager.GetInstance();

    public static void ReturnToBoss(bool limitBoss)
    {
        MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.Castle, null);
        Views.Open<UIUnionMainView>();
        UIUnionBossView.Show(limitBoss);
    }

    /// <summary>The boss that is attacked.</summary>
    public UnionBossInfoTable? GetCurrentBattleBossInfoTable() => UnionBossData is { } data
        ? Rows<UnionBossInfoTable>.Find(IsAttLimitBoss ? data.LimitBossConfigID : data.BossConfigID)
        : null;

    /// <summary>The group of heroes that the boss fears; 0 without a boss.</summary>
    public int GetCollectonUpGroup() => GetCurrentBattleBossInfoTable()?.WeakStar ?? 0;

    public int GetCollectonUpRoleCount() =>
        GetCurrentBattleBossInfoTable() is { } boss ? members.Count(member => boss.Fears(member.ID)) : 0;

    public int GetRoleCount() => members.Count;

    public int GetRoleID(int index) => members[index].ID;

    public int GetFirstLivingRoleIndex() => members.FindIndex(member => !member.IsDead);

    public bool RoleDead(int index)
    {
        members[index].IsDead = true;
        MSG_UnionBossRoleDead.Post(index);
        return true;
    }

    /// <summary>Sends these heroes against the boss.</summary>
    public void SetRoles(IReadOnlyList<int> roles, bool limitBoss)
    {
        IsAttLimitBoss = limitBoss;
        members.Clear();
        members.AddRange(roles.Select(roleID => new RTSMember { ID = roleID }));
        EnterBattle();
    }

    /// <summary>Leaves without a report, which costs no attack and earns nothing.</summary>
    public void Exit()
    {
        _run?.Exit<UIUnionBossBattleView>();
        ReturnToBoss(IsAttLimitBoss);
    }

    /// <summary>Ends the fight and reports it. The rewards of its stages are granted once the server has answered.</summary>
    public UIUnionBossResultModel BattleResult(OperationData damage, Action onClose)
    {
        _run?.Dispose();
        var result = ResultOf(_dailyBossID, IsAttLimitBoss, damage, onClose);
        var boss = IsAttLimitBoss ? UnionTableDatas.LimitBossInfoTable : Rows<UnionBossInfoTable>.Get(_dailyBossID);
        BIEventHelper.SendUnionBoss(boss.ID, boss.BossType, result.Level);
        SendBattleResult(_dailyBossID, IsAttLimitBoss, result, Views.HoldTaps(UIManager.PatienceSeconds).Dispose);
        return result;
    }

    private void EnterBattle()
    {
        _run?.Dispose();
        if (GetCurrentBossInfoTable() is not { } daily)
        {
            return;
        }

        // The union may have beaten this boss before the fight is over.
        _dailyBossID = daily.ID;
        var boss = IsAttLimitBoss ? UnionTableDatas.LimitBossInfoTable : daily;
        var stages = UnionTableDatas.StagesOf(IsAttLimitBoss ? UnionTableDatas.LimitBossType : GetCurrentBossIndex());
        _run = new DamageRun(GameConstants.LEVEL_TYPE_UnionBoss, boss.LevelID, this)
        {
            Boss = (stages, boss.BossStrengthSkillID, SystemEnum.UnionBoss),
            Bonus = SystemsManager.GetInstance().unionBossBuffSystem,
        };
        _run.Enter<UIUnionBossBattleView>();
    }
}
