namespace Game.Guides;

public sealed partial class RTSTutorialData : ArchivesModelBase
{
    /// <summary>How often each guide has been completed, by its id.</summary>
    public partial KwdDictionary<string, int> TutorialDatas { get; set; }
}
