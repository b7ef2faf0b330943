using Newtonsoft.Json;

/// <summary>One fight against a union boss: its team, who take turns, its damage stages, and the report that earns its rewards.</summary>
public sealed class UnionBossBattle : SingletonObject<UnionBossBattle>, IChangeUser, IRaidStages
{
    public const int MaxRoleCount = 4;

    private readonly Scope _fight = new();
    private RocketInstanceAwardTableData? _stage;

    public bool IsAttLimitBoss { get; private set; }

    public UnionBossInfoTable Boss { get; private set; } = null!;

    public RelayTeam Team { get; private set; } = new([]);

    /// <summary>From entering the fight until its result is in, or it is left.</summary>
    public bool IsFighting { get; private set; }

    public IEnumerable<RocketInstanceAwardTableData> Stages => Boss.Stages;

    private static UIManager Views => UIManager.GetInstance();

    private static RocketInstanceAwardCalculate Tracker => RocketInstanceAwardCalculate.GetInstance();

    private static SkillmentSystem Skills => SystemsManager.GetInstance().skillmentSystem;

    public static void ReturnToBoss(bool limitBoss)
    {
        MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.Castle, null);
        Views.Open<UIUnionMainView>();
        UIUnionBossView.Show(limitBoss);
    }

    public void ChangeUser() => _fight.Dispose();

    public int GetCollectonUpRoleCount() => IsFighting ? Team.RoleIDs.Count(Boss.Fears) : 0;

    public void SetRoles(IReadOnlyList<int> roles, bool limitBoss)
    {
        _fight.Dispose();
        (IsAttLimitBoss, Boss, Team) = (limitBoss, UnionBossProxy.GetInstance().BossOf(limitBoss), new RelayTeam([.. roles]));
        IsFighting = true;
        _fight.Defer(End);
        Team.TakeTheField(_fight, index => MSG_UnionBossRoleDead.Post(index));
        SystemsManager.GetInstance().unionBossBuffSystem.Refresh();
        Tracker.Raids[GameConstants.LEVEL_TYPE_UnionBoss] = this;
        SkillLevels.GetInstance().Register(SystemEnum.UnionBoss, _ => _stage?.skillLv ?? 0);
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        MSG_EPISODE_UPDATE.Listen(_fight, OnEpisodeUpdate);
        MSG_LEVEL_GOTO_EPISODE_SINGLE.Post(Boss.LevelID);
    }

    public void UpdateEquipSkillLv(RocketInstanceAwardTableData stage)
    {
        var isStronger = stage.skillLv != _stage?.skillLv;
        _stage = stage;
        if (isStronger)
        {
            Skills.UnequipByTemporary(Boss.BossStrengthSkillID);
            Skills.EquipByTemporary(Boss.BossStrengthSkillID);
        }
    }

    /// <summary>Leaves without a report, which costs no attack and earns nothing.</summary>
    public void Exit()
    {
        Abandon();
        MSG_LEVEL_TRY_EXIT.Post();
        ReturnToBoss(IsAttLimitBoss);
    }

    /// <summary>Ends the fight and reports it. The rewards of the shields broken are granted once the server has answered.</summary>
    public UIUnionBossResultModel BattleResult(Action onClose)
    {
        var damage = Tracker.totleDamage;
        var broken = Stages.Where(stage => stage.hp <= damage).ToList();
        var rewards = DropSystemHelper.CreateResultByMergeSimilarItems(
            DropSystemHelper.GetGroupResult(broken.Select(stage => stage.dropID)));
        _fight.Dispose();
        BIEventHelper.SendUnionBoss(Boss.ID, Boss.BossType, broken.Count > 0 ? broken[^1].level : -1);
        var result = new UIUnionBossResultModel(damage, broken.Count, rewards, onClose);
        Views.OpenTopMask();
        Report(result, retries: 0);
        return result;
    }

    private void OnEpisodeUpdate(int levelId, int stage)
    {
        if (stage != 0)
        {
            return;
        }

        if (levelId == Boss.LevelID)
        {
            Tracker.Reset();
            Tracker.ResetTable(GameConstants.LEVEL_TYPE_UnionBoss);
            Views.Open<UIUnionBossBattleView>();
        }
        else
        {
            Abandon();
        }
    }

    private void Abandon()
    {
        _fight.Dispose();
        Tracker.ResetTable(0);
        Views.Close<UIUnionBossBattleView>();
    }

    private void End()
    {
        (IsFighting, _stage) = (false, null);
        Skills.UnequipByTemporary(Boss.BossStrengthSkillID);
        SystemsManager.GetInstance().unionBossBuffSystem.Refresh();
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
