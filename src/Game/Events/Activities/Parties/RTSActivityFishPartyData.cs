namespace Game.Events.Activities;

/// <summary>The fish party's run.</summary>
public sealed partial class RTSActivityFishPartyData : ArchivesModelBase, IPartyData
{
    public partial int Id { get; set; }

    public partial int Count { get; set; }

    public partial KwdDictionary<int, bool> ReceiveDic { get; set; }

    /// <summary>The ladder of rewards: the highest pond that was open at the start.</summary>
    public partial int Groupid { get; set; }
}
