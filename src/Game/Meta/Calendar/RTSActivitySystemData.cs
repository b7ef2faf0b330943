namespace Game.Meta;

/// <summary>The periods that the player has met and their current activities, both by period id.</summary>
public sealed partial class RTSActivitySystemData : ArchivesModelBase
{
    public partial KwdDictionary<string, PeriodData> PeriodDatas { get; set; }

    public partial KwdDictionary<string, ActivityData> ActivityDatas { get; set; }
}
