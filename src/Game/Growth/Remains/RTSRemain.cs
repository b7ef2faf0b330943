/*
 * Saved state of the relics: one dictionary, read and written by RemainProxyLogic under string
 * keys.
 */
namespace Game.Growth;

public sealed partial class RTSRemain : ArchivesModelBase
{
    public partial RTSCommonDict Dict { get; set; }
}
