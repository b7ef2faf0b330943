/*
 * Archive model whose one saved property is an integer-to-integer dictionary.
 */
namespace Game.Growth;

public sealed partial class RTSIllustration : ArchivesModelBase
{
    public partial KwdDictionary<int, int> Data { get; set; }
}
