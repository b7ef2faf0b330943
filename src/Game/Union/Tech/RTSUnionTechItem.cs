namespace Game.Union;

public sealed partial class RTSUnionTechItem : ArchivesModelBase
{
    public partial int Lv { get; set; }
}
