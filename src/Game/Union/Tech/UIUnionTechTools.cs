namespace Game.Union;

/// <summary>The times of the running union research, in seconds.</summary>
public static class UIUnionTechTools
{
    private static UnionTechProxy Store => UnionTechProxy.GetInstance();

    private static RTSUnionTech Data => Store.Data;

    /// <summary>How long it takes; -1 when nothing runs.</summary>
    public static int GetResearchTime() => Store.Running is { } level ? UIResearchHelper.GetDuration(level) : -1;

    /// <summary>What the helps of the linked request are worth.</summary>
    public static int GetBonusTimeFromRelatedChatMsg() =>
        UnionTechProxy.HelpSkipTime * Math.Min(Data.HelpCount, UnionTechProxy.MaxHelpCount);

    public static long GetPastTime() =>
        TimeHelper.GetTimeStamp_UTC() + Data.BonusTime + GetBonusTimeFromRelatedChatMsg() - Data.ResearchingStamp;

    public static long GetLeftTime() => GetResearchTime() is >= 1 and var duration ? duration - GetPastTime() : GetResearchTime();

    /// <summary>When it ends, not counting the linked request's helps: the request has its own list of them.</summary>
    public static long GetEndTime() => Data.ResearchingStamp + GetResearchTime() - Data.BonusTime;
}
