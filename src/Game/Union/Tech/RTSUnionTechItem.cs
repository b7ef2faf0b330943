namespace Game.Union;

public sealed partial class RTSUnionTechItem : ArchivesModelBase
{
    public partial int Lv { get; set; }

    /// <summary>Nothing sets it; it keeps its place in the save.</summary>
    public partial bool IsOwned { get; set; }
}
