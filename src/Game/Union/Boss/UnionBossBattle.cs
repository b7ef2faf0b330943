using Newtonsoft.Json;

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
        var damage = Tracker.totleDamage;
        var broken = Stages.Where(stage => stage.hp <= damage).ToList();
        var rewards = DropSystemHelper.CreateResultByMergeSimilarItems(
            DropSystemHelper.GetGroupResult(broken.Select(stage => stage.dropID)));
        _run?.Dispose();
        BIEventHelper.SendUnionBoss(Boss.ID, Boss.BossType, broken.Count > 0 ? broken[^1].level : -1);
        var result = new UIUnionBossResultModel(damage, broken.Count, rewards, onClose);
        Views.OpenTopMask();
        Report(result, retries: 0);
        return result;
    }

    private void Report(UIUnionBossResultModel result, int retries) => UnionApi.Send(
        "challengeboss",
        reply =>
        {
            if (reply == null)
            {
                SingletonManager.UserScope.After(retries * TimeHelper.MillisecondsPerSecond, () => Report(result, retries + 1));
                return;
            }

            Views.CloseTopMask();
            UnionBossProxy.GetInstance().Take(reply);
            if (reply.Result != (int)UnionResult.NoUnion)
            {
                DropSystem.GetInstance().DropByResult(result.Contents, CurrencyObtainPass.联盟Boss, DropFlag.DropPropsList_END);
                RTSManager.GetInstance().SaveToServer();
            }
        },
        ("bossType", IsAttLimitBoss ? 1 : 0),
        ("damage", JsonConvert.SerializeObject((FightData)result.Damage)),
        ("bossID", Boss.ID),
        ("exp", result.Contents.Items.Where(item => item.ID == GameConstants.CURRENCY_TYPE_UNION_EXP_COIN).Sum(item => item.Count)),
        ("shield", result.Shields));
}
