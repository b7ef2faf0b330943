namespace Game.Meta;

/// <summary>A season pass: it keeps the season running that the calendar names, and pays for its tasks, chests and purchases.</summary>
public abstract partial class SeasonPassSystem<TSelf, TModel, TInfo, TData>(CurrencyObtainPass reason)
    : ArchiveStore<TSelf, TModel>, ISeasonPass
    where TSelf : SeasonPassSystem<TSelf, TModel, TInfo, TData>, new()
    where TModel : ArchivesModelBase, IArchiveRoot<TModel>, ISeasonArchive<TData>
    where TInfo : SeasonInfo
    where TData : SeasonData, new()
{
    private const int GiftLevels = 10;

    public PassBundle? CurPassBundle { get; private set; }

    public string PassId => CurPassBundle?.PassInfo.Id ?? "";

    public abstract string View { get; }

    /// <summary>Posted with the id of a season that begins or ends.</summary>
    public abstract Message<string, PassState> StateChanged { get; }

    public abstract Message LevelUp { get; }

    public abstract Message<VipEnum> GotVip { get; }

    /// <summary>A purchase belongs to the season in which it began.</summary>
    public long SalePeriod => CurPassBundle is { LeftTime: > 0 } bundle ? bundle.CloseTimestamp : EventRun.Over;

    public int GetPassRole() => CurPassBundle!.PassInfo.HeroPrize.Param1[0];

    /// <summary>The row of the prizes to present: the first one that waits, otherwise the top.</summary>
    public virtual int GetRewardIndex() => Math.Max(1, CurPassBundle?.FindPrize() ?? 1) - 1;

    /// <summary>What the next extra chest held; null when none is full.</summary>
    public DropResult? OnGetExtra()
    {
        if (CurPassBundle is not { HasExtra: true } bundle)
        {
            return null;
        }

        bundle.PassData.extraCount++;
        Data.SetDirty();
        return bundle.PassInfo.PointInfo.Extra.Prize.Grant(reason);
    }

    public bool OnGetTask(int taskId)
    {
        if (CurPassBundle is not { } bundle || !bundle.PassData.taskIds.Contains(taskId) || PassBundle.TaskOf(taskId) is not { } task
            || bundle.IsLocked(task) || !AllTaskProxy.GetInstance().NotifyCollectAward(Module, taskId))
        {
            return false;
        }

        var level = bundle.Level;
        AddScore(bundle, task.exp);
        SendToBI(bundle, "battlepass_taskid", taskId);
        if (bundle.Level > level)
        {
            LevelUp.Post();
        }

        return true;
    }

    public void OnGetVip(VipEnum type)
    {
        if (CurPassBundle?.PassInfo.Offers.First(offer => offer.Type == type) is { } offer)
        {
            PayProxy.GetInstance().PayInReal(offer.Product, () =>
            {
                OnGetVipSuccess(offer.Product);
                GotVip.Post(type);
            });
        }
    }

    /// <summary>Grants a product of the running season; any other changes nothing.</summary>
    public void OnGetVipSuccess(string id)
    {
        if (CurPassBundle is not { } bundle || bundle.PassInfo.Offers.FirstOrDefault(offer => offer.Product == id) is not { } offer)
        {
            return;
        }

        bundle.PassData.Unlock(offer.Type);
        AddScore(bundle, offer.BringsLevels ? GiftLevels * bundle.PassInfo.LvExp : 0);
        if (offer.DropID > 0)
        {
            UICommonTools.ShowRewards(DropSystem.GetInstance().Drop(offer.DropID, reason));
        }
    }

    public void GetPassScoreByGM(int score)
    {
        if (CurPassBundle is { } bundle)
        {
            AddScore(bundle, score);
        }
    }

    public void SendToBI_OpenPanel()
    {
        if (CurPassBundle is { } bundle)
        {
            SendToBI(bundle, "battlepass_schedule", bundle.PassData.passScore / bundle.PassInfo.LvExp);
        }
    }

    public void SendToBI_ClickBtn() => BIEventHelper.SendEvent("BattlePass", ("battlepass_buyview", "1"));

    protected void AddScore(PassBundle bundle, int score)
    {
        bundle.PassData.passScore += score;
        Data.SetDirty();
    }

    /// <summary>Introduces a season once, at a login, to a player who has not bought any of it.</summary>
    protected void Introduce()
    {
        if (UIManagerExtension.MayInterrupt && CurPassBundle is { PassData.login: false, IsVip: false } bundle)
        {
            bundle.PassData.login = true;
            Data.SetDirty();
            UIManager.GetInstance().Open(View, new UIPassModel { login = true, onlyInPopupQueue = true });
        }
    }

    private static void SendToBI(PassBundle bundle, string parameter, int value) => BIEventHelper.SendEvent("BattlePass",
        ("battlepass_id", bundle.PassInfo.Id), ("battlepass_have", bundle.IsVip ? "1" : "0"), (parameter, $"{value}"));
}
