namespace Game.Union;

/// <summary>The levels of the union techs and the one research that may run. They stay with the player, in any union.</summary>
public sealed class UnionTechProxy : ArchiveStore<UnionTechProxy, RTSUnionTech>
{
    public const int COST_ITEM_ID = GameConstants.CURRENCY_TYPE_UNION_TECHOLOGY_COIN;

    private const int HelpConfig = 90016;

    public static int HelpSkipTime => BaseConfig.Int(HelpConfig, 1);
    public static int MaxHelpCount => BaseConfig.Int(HelpConfig, 2);
    public static int HelpCD => BaseConfig.Int(HelpConfig, 3);
    public static int HelpRewardCoinCount => BaseConfig.Int(475);

    /// <summary>The level under research.</summary>
    public ResearchTableData? Running => Data.IsResearching ? Book.GetNextLevel(Data.ResearchingID) : null;

    public bool IsTimeUp => Running != null && UIUnionTechTools.GetLeftTime() < 1;

    /// <summary>The request whose helps shorten the research. After a restart the chat finds it again while it is open.</summary>
    public UnionTechUpgradeInfo? RelatedUpgradeInfo { get; private set; }

    public long HelpSecondsLeft =>
        WrongClock.HasMade(Data.HelpTimestamp) ? 0 : Math.Max(0, Data.HelpTimestamp + HelpCD - TimeHelper.GetTimeStamp());

    /// <summary>The blue diamonds that finish the research: every started minute counts, and at least one.</summary>
    public long FinishPrice
    {
        get
        {
            var minutes = (UIUnionTechTools.GetLeftTime() + TimeHelper.SecondsPerMinute - 1) / TimeHelper.SecondsPerMinute;
            return Math.Max(1, minutes) * (Running?.Diamond ?? 0);
        }
    }

    private static UnionTechBook Book => UnionTechBook.Instance;

    private static long Now => TimeHelper.GetTimeStamp_UTC();

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    public override void ChangeUser() => RelatedUpgradeInfo = null;

    /// <summary>Cards that skip time do not outlast a load, and a start that a wrong clock has made is moved to the present.</summary>
    public override void OnFinished()
    {
        (Data.SkipTimeItemUsed, Data.SkipTimeItemCount) = (Data.SkipTimeItemUsed + Data.SkipTimeItemCount, 0);
        if (WrongClock.HasMade(Data.ResearchingStamp))
        {
            Data.ResearchingStamp = Now;
        }
    }

    public int GetLevel(int id) => Data.Data.GetValueOrDefault(id)?.Lv ?? 0;

    public bool IsMaxLevel(int id)
    {
        var most = Book.Tree.GetMaxLevel(id);
        if (GetLevel(id) > most)
        {
            Data.Data[id].Lv = most;
        }

        return GetLevel(id) >= most;
    }

    public void AddLevel(int id, int levels)
    {
        if (Data.Data.TryGetValue(id, out var tech))
        {
            tech.Lv += levels;
        }
        else
        {
            Data.Data.Add(id, new RTSUnionTechItem { Lv = levels });
        }

        MSG_UNION_TECH_DONE.Post(id);
    }

    public bool HasNews() => Running == null ? Array.Exists(Book.Tree.StudyIDs, static id => Book.IsAffordable(id)) : IsTimeUp;

    public bool StartResearching(int id)
    {
        if (Running != null || Book.IsItemLock(id) || Book.GetNextLevel(id) is not { } next
            || !Wallet.TrySpend(COST_ITEM_ID, next.StudyCost, CurrencyObtainPass.联盟))
        {
            return false;
        }

        (Data.IsResearching, Data.ResearchingID, Data.ResearchingStamp) = (true, id, Now);
        (Data.BonusTime, Data.SkipTimeItemUsed) = (0, 0);
        Unlink();
        RTSManager.GetInstance().SaveToServer();
        MSG_UNION_TECH_START.Post();
        BIEventHelper.SendUnionTech(id, next.StudyLevel, next.StudyCost, Wallet.GetNumber(COST_ITEM_ID));
        return true;
    }

    public void ResearchingFastforward(long seconds) => Data.ResearchingStamp -= Data.IsResearching ? seconds : 0;

    /// <summary>The wait for the next request begins at once, whatever becomes of this one.</summary>
    public void AskForHelp()
    {
        if (Running is { } level && HelpSecondsLeft == 0)
        {
            Data.HelpTimestamp = TimeHelper.GetTimeStamp();
            ChatProxy.GetInstance().SendUnionMsgHelp(level.SubID, UIUnionTechTools.GetEndTime(), () => { });
        }
    }

    /// <summary>Links the player's newest request for the level under research.</summary>
    public void OnHelpRequestUpdated(UnionTechUpgradeInfo request)
    {
        if (request.IsOwn && Running?.SubID == request.unionTechId && !(request.createdTime < RelatedUpgradeInfo?.createdTime))
        {
            SetRelatedChatMsg(request);
        }
    }

    /// <summary>The helps of the request that was linked before are kept.</summary>
    public void SetRelatedChatMsg(UnionTechUpgradeInfo info)
    {
        if (info.id != Data.RelatedChatMsgId)
        {
            Data.BonusTime += UIUnionTechTools.GetBonusTimeFromRelatedChatMsg();
            RelatedUpgradeInfo?.enabled = false;
            Data.RelatedChatMsgId = info.id;
            RTSManager.GetInstance().SaveToServer();
        }

        (RelatedUpgradeInfo, Data.HelpCount) = (info, info.helpedPlayerList.Count);
    }

    public void FinishAtOnce()
    {
        if (Running == null || !Wallet.TrySpend(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, FinishPrice, CurrencyObtainPass.联盟))
        {
            return;
        }

        ResearchingFastforward(UIUnionTechTools.GetLeftTime());
        if (RelatedUpgradeInfo is { } request)
        {
            ChatProxy.GetInstance().UpdateUnionTechEndTime(request, UIUnionTechTools.GetEndTime());
        }

        CompletedResearching();
    }

    public void CompletedResearching()
    {
        Data.IsResearching = false;
        Unlink();
        AddLevel(Data.ResearchingID, 1);
        SystemsManager.GetInstance().UnionTech.ReadAllValue();
        RTSManager.GetInstance().SaveToServer();
    }

    private void Unlink() => (Data.RelatedChatMsgId, Data.HelpCount, RelatedUpgradeInfo) = ("", 0, null);
}
