/*
 * Carries the outcome of a fight from the client to the server and pays for it only once an answer
 * is in. SendBattleResult stores the fight in the kept Report and hands over to OwedReport, which
 * calls SendBattleResultToServer as long as Report.BossID is above 0. An answer leads to Pay,
 * which sets that ID back to 0; silence leaves it standing, so that SendWhatIsOwed can take it up
 * on entering the game.
 */
namespace Game.Union;

/// <summary>Reports a fight until the server answers, also after a restart, and then pays its stages once.</summary>
public sealed partial class UnionBossProxy
{
    private readonly OwedReport _report;
    /// <summary>
    /// Null after a restart; the result is then worked out again from the stored damage.
    /// </summary>
    private UIUnionBossResultModel? _result;

    public UnionBossProxy() => _report = new(() => Report.BossID > 0, SendBattleResultToServer);

    private static RTSUnionBossReport Report => Union.Data.BossReport;

    /// <summary>
    /// Needs at least one stage, sorted by rising hp. Say levels 1, 2, 3 have hp 10, 20, 30 and
    /// skillLv 1, 1, 2. Damage 25 passes two stages, so Level is 2; it stops at level 3, the first
    /// with skillLv 2, which makes 2 shields. Damage 15 stops at level 2, counted as level 1, which
    /// makes 0 shields.
    /// </summary>
    public static UIUnionBossResultModel ResultOf(int dailyBossID, bool limitBoss, OperationData damage, Action? onClose)
    {
        var stages = UnionTableDatas.StagesOf(limitBoss ? UnionTableDatas.LimitBossType : UnionTableDatas.GetBossIndex(dailyBossID));
        var passed = stages.FindAll(stage => stage.hp <= damage);
        var drops = DropSystemHelper.GetGroupResult(passed.ConvertAll(stage => stage.dropID));
        var rewards = DropSystemHelper.CreateResultByMergeSimilarItems(drops);

        // A stage on which the boss is no stronger than before counts as the one before.
        var last = stages.Find(stage => damage <= stage.hp) ?? stages[^1];
        var lastDamageLevel = stages.Find(stage => stage.skillLv == last.skillLv)!.level;
        return new UIUnionBossResultModel(damage, Math.Max(0, lastDamageLevel - 1), rewards, onClose)
        {
            Level = passed.LastOrDefault()?.level ?? -1,
        };
    }

    public void SendBattleResult(int dailyBossID, bool limitBoss, UIUnionBossResultModel result, Action onPaid)
    {
        var damage = result.Damage.ToRTSOperationData();
        (Report.Key, Report.BossID, Report.IsLimitBoss) = (TimeHelper.GetTimeStamp_UTC(), dailyBossID, limitBoss);
        (Report.DamageNumber, Report.DamagePower) = (damage.Number, damage.Power);
        // Keeping the object makes the rewards shown, reported and paid the same ones.
        _result = result;
        _report.Send(onPaid);
    }

    /// <summary>
    /// The result is shown only if it still exists: an answer that the player is in no union clears
    /// it.
    /// </summary>
    [GameStep(GamePhase.LevelEntered, 26)]
    public void SendWhatIsOwed() => _report.Resume(() =>
    {
        if (_result != null)
        {
            Views.Open<UIUnionBossResultView>(_result);
        }
    });

    private void SendBattleResultToServer(Action onAnswered, Action onFailure)
    {
        var result = _result ??=
            ResultOf(Report.BossID, Report.IsLimitBoss, OperationData.Create(Report.DamageNumber, Report.DamagePower), null);
        Send<UnionBossInfoResponse>(
            GameRequest.Report,
            "challengeboss",
            reply =>
            {
                Take(reply);
                ReqRank(Report.IsLimitBoss);
                Pay(result, onAnswered);
            },
            refusal =>
            {
                // A refusal is an answer too and still pays. Null means that no answer came, so
                // the fight stays owed.
                if (refusal != null)
                {
                    Pay(result, onAnswered);
                }
                else
                {
                    onFailure();
                }
            },
            () =>
            {
                // Who has left the union is owed nothing.
                (Report.BossID, _result) = (0, null);
                onAnswered();
            },
            ("key", Report.Key),
            ("bossType", Report.IsLimitBoss ? 1 : 0),
            ("damage", result.Damage.ToJson()),
            ("bossID", Report.BossID),
            ("exp", result.Contents.Items.Where(item => item.ID == GameConstants.CURRENCY_TYPE_UNION_EXP_COIN).Sum(item => item.Count)),
            ("shield", result.Shields));
    }

    private void Pay(UIUnionBossResultModel result, Action onPaid)
    {
        // Cleared before the drop, so that the save below holds both the rewards and the settled
        // debt.
        Report.BossID = 0;
        DropSystem.GetInstance().DropByResult(result.Contents, CurrencyObtainPass.联盟Boss, DropFlag.DropPropsList_END);
        RTSManager.GetInstance().SaveToServer();
        onPaid();
    }
}
