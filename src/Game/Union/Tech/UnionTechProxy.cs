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

    public bool IsTimeUp => Running != null && GetLeftTime() < 1;

    public long HelpSecondsLeft =>
        WrongClock.HasMade(Data.HelpTimestamp) ? 0 : Math.Max(0, Data.HelpTimestamp + HelpCD - TimeHelper.GetTimeStamp());

    /// <summary>The blue diamonds that finish the research: every started minute counts, and at least one.</summary>
    public long FinishPrice =>
        Math.Max(1, (GetLeftTime() + TimeHelper.SecondsPerMinute - 1) / TimeHelper.SecondsPerMinute) * (Running?.Diamond ?? 0);

    private static UnionTechBook Book => UnionTechBook.Instance;

    private static long Now => TimeHelper.GetTimeStamp_UTC();

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    public static bool IsOpen(UnionHelpItem request) => request.IsOpen(Now, HelpSkipTime, MaxHelpCount);

    public int GetLevel(int id) => Data.Data.GetValueOrDefault(id)?.Lv ?? 0;

    public bool HasNews() => Running == null ? Array.Exists(Book.Tree.StudyIDs, static id => Book.IsAffordable(id)) : IsTimeUp;

    /// <summary>When the research ends, not counting the linked request's helps.</summary>
    public long GetEndTime()
    {
        if (WrongClock.HasMade(Data.ResearchingStamp))
        {
            Data.ResearchingStamp = Now;
        }

        return Running is { } level ? Data.ResearchingStamp + UIResearchHelper.GetDuration(level) - Data.BonusTime : 0;
    }

    public long GetLeftTime() => GetEndTime() - (Data.HelpCount * HelpSkipTime) - Now;

    public bool StartResearching(int id)
    {
        if (Running != null || Book.IsItemLock(id) || Book.GetNextLevel(id) is not { } next
            || !Wallet.TrySpend(COST_ITEM_ID, next.StudyCost, CurrencyObtainPass.联盟))
        {
            return false;
        }

        (Data.IsResearching, Data.ResearchingID, Data.ResearchingStamp) = (true, id, Now);
        (Data.BonusTime, Data.HelpCount, Data.RelatedChatMsgId) = (0, 0, "");
        RTSManager.GetInstance().SaveToServer();
        BIEventHelper.SendUnionTech(id, next.StudyLevel, next.StudyCost, Wallet.GetNumber(COST_ITEM_ID));
        MSG_UNION_TECH_START.Post();
        return true;
    }

    /// <summary>The wait for the next request begins only once this one has gone out.</summary>
    public void AskForHelp()
    {
        if (Running != null && HelpSecondsLeft == 0)
        {
            ChatProxy.GetInstance().SendUnionMsgHelp(
                Book.GetNextSubID(Data.ResearchingID), GetEndTime(), () => Data.HelpTimestamp = TimeHelper.GetTimeStamp());
        }
    }

    /// <summary>Credits the helps of the player's newest request; those of the one before are kept.</summary>
    public void SetRelatedChatMsg(UnionHelpItem request)
    {
        if (Running == null || request.TechId != Book.GetNextSubID(Data.ResearchingID))
        {
            return;
        }

        if (request.Id != Data.RelatedChatMsgId)
        {
            Data.BonusTime += Data.HelpCount * HelpSkipTime;
            (Data.RelatedChatMsgId, Data.HelpCount) = (request.Id, 0);
        }

        Data.HelpCount = Math.Clamp(request.HelpTimes.Count, Data.HelpCount, Math.Max(Data.HelpCount, MaxHelpCount));
    }

    public void FinishAtOnce()
    {
        if (Running == null || !Wallet.TrySpend(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, FinishPrice, CurrencyObtainPass.联盟))
        {
            return;
        }

        if (Data.RelatedChatMsgId != "")
        {
            ChatProxy.GetInstance().UpdateUnionTechEndTime(Data.RelatedChatMsgId, Now);
        }

        CompletedResearching();
    }

    public void CompletedResearching()
    {
        var id = Data.ResearchingID;
        (Data.IsResearching, Data.RelatedChatMsgId) = (false, "");
        Data.Data[id] = new RTSUnionTechItem { Lv = GetLevel(id) + 1 };
        SystemsManager.GetInstance().UnionTech.ReadAllValue();
        RTSManager.GetInstance().SaveToServer();
        MSG_UNION_TECH_DONE.Post(id);
    }
}
