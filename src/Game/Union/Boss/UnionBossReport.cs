/*
 * Sends a fight's damage to the server, tries again until an answer comes, and then drops the
 * rewards. Send writes the fight to the saved Data and calls Post, which calls itself again after
 * each failure; SendWhatIsOwed rebuilds a fight from the same Data when the game is entered. A
 * boss ID in Data that matches a boss marks a fight as owed.
 */
namespace Game.Union;

/// <summary>Reports a fight until the server answers, also after a restart, and then pays its broken shields once.</summary>
public sealed class UnionBossReport : SingletonObject<UnionBossReport>, IChangeUser
{
    /// <summary>
    /// Keeps SendWhatIsOwed from starting a second chain of posts beside one that is running.
    /// </summary>
    private bool _isSending;

    private static RTSUnionBossReport Data => UnionProxy.GetInstance().Data.BossReport;

    public static UIUnionBossResultModel ResultOf(UnionBossInfoTable boss, OperationData damage, Action? onClose)
    {
        // Each stage whose hp the damage reaches counts as one shield: hp 10, 20, 30 and damage 20
        // give 2 shields and two drops.
        var drops = boss.Stages.Where(stage => stage.hp <= damage).Select(stage => stage.dropID).ToList();
        var rewards = DropSystemHelper.CreateResultByMergeSimilarItems(DropSystemHelper.GetGroupResult(drops));
        return new UIUnionBossResultModel(damage, drops.Count, rewards, onClose);
    }

    /// <summary>
    /// The next player's owed fight could not be resumed if this stayed set.
    /// </summary>
    public void ChangeUser() => _isSending = false;

    public void Send(int bossID, bool isLimitBoss, UIUnionBossResultModel result, Action onPaid)
    {
        var damage = (FightData)result.Damage;
        (Data.BossID, Data.IsLimitBoss) = (bossID, isLimitBoss);
        (Data.DamageNumber, Data.DamagePower) = ((float)damage.Number, (int)damage.Power);
        _isSending = true;
        Post(result, onPaid, retries: 0);
    }

    [GameStep(GamePhase.LevelEntered, 26)]
    public void SendWhatIsOwed()
    {
        // The ID 0 that an answer leaves behind is meant to find no boss, which ends the debt.
        if (!_isSending && Rows<UnionBossInfoTable>.Find(Data.BossID) is { } boss)
        {
            var result = ResultOf(boss, OperationData.Create(Data.DamageNumber, Data.DamagePower), null);
            Send(boss.ID, Data.IsLimitBoss, result, () => UIManager.GetInstance().Open<UIUnionBossResultView>(result));
        }
    }

    /// <summary>
    /// The wait grows by a second per failure: 0 for the first retry, then 1, then 2.
    /// </summary>
    private void Post(UIUnionBossResultModel result, Action onPaid, int retries) => UnionApi.Send(
        GameRequest.Silent,
        "challengeboss",
        reply =>
        {
            (Data.BossID, _isSending) = (0, false);
            UnionBossProxy.GetInstance().Take(reply);
            // Any other result pays, a refusal included; only a player without a union gets
            // nothing.
            if (reply.Result != (int)UnionResult.NoUnion)
            {
                DropSystem.GetInstance().DropByResult(result.Contents, CurrencyObtainPass.联盟Boss, DropFlag.DropPropsList_END);
                RTSManager.GetInstance().SaveToServer();
            }

            onPaid();
        },
        () => SingletonManager.UserScope.After(retries * TimeHelper.MillisecondsPerSecond, () => Post(result, onPaid, retries + 1)),
        ("bossType", Data.IsLimitBoss ? 1 : 0),
        ("damage", result.Damage.ToJson()),
        ("bossID", Data.BossID),
        ("exp", result.Contents.Items.Where(item => item.ID == GameConstants.CURRENCY_TYPE_UNION_EXP_COIN).Sum(item => item.Count)),
        ("shield", result.Shields));
}
