namespace Game.Growth;

public sealed partial class RTSTrait : ArchivesModelBase
{
    /// <summary>The slots in use: empty until the first roll, then always five.</summary>
    public partial KwdList<RTSTraitItem> TraitList { get; set; }

    public partial KwdList<RTSTraitItem> TraitListSave1 { get; set; }

    public partial KwdList<RTSTraitItem> TraitListSave2 { get; set; }

    public partial KwdList<RTSTraitItem> TraitListSave3 { get; set; }

    public partial KwdList<RTSTraitItem> TraitListSave4 { get; set; }
}
