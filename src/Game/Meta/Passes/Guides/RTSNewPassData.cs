/*
 * Saves one flag for the rookie pass, read through IGuidePassData.
 */
namespace Game.Meta;

/// <summary>The rookie pass.</summary>
public sealed partial class RTSNewPassData : ArchivesModelBase, IGuidePassData
{
    public partial bool IsVip { get; set; }
}
