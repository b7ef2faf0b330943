using Newtonsoft.Json;

namespace Game.Union;

/// <summary>A request for help with a research, as the server last described it.</summary>
public sealed class UnionTechUpgradeInfo : UnionChatMsgInfo
{
    public UnionTechUpgradeInfo(UnionChatMsgInfo message, UnionHelpItem standing)
        : base(message)
    {
        (unionTechId, endTime, helpedPlayerList) = (standing.TechId, standing.EndTime, [.. standing.HelpTimes]);
        updatedTime = TimeHelper.GetTimeStamp_UTC(toMilliseconds: true);
        enabled = IsOpen;
    }

    /// <summary>The level under research.</summary>
    [JsonProperty]
    public int unionTechId { get; }

    /// <summary>When the research ends without this request's helps, in UTC seconds.</summary>
    [JsonProperty]
    public long endTime { get; set; }

    [JsonProperty]
    public List<string> helpedPlayerList { get; }

    public override bool IsShown => enabled && IsOpen;

    public bool CanHelp => IsShown && !IsOwn && !helpedPlayerList.Contains(User.UserID);

    public UnionTechRow? Tech => Rows<UnionTechRow>.Find(Rows<UnionTechTableData>.Find(unionTechId)?.StudyID ?? 0);

    public override string Words => Localization.Format("联盟本地化key59", Localization.Format(Tech?.NameKey));

    private bool IsOpen => helpedPlayerList.Count < UnionTechProxy.MaxHelpCount
        && TimeHelper.GetTimeStamp_UTC() < endTime - (helpedPlayerList.Count * UnionTechProxy.HelpSkipTime);

    /// <summary>A copy that has not heard of the latest helps yet does not count.</summary>
    public override bool CanUpdate(UnionChatMsgInfo newMsgInfo) => base.CanUpdate(newMsgInfo)
        && ((newMsgInfo as UnionTechUpgradeInfo)?.helpedPlayerList.Count ?? 0) >= helpedPlayerList.Count;
}
