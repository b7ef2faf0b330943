namespace Game.Meta;

/// <summary>The rookie pass.</summary>
public sealed partial class RTSNewPassData : ArchivesModelBase
{
    public partial bool IsVip { get; set; }
}
