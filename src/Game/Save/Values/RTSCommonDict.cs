/*
 * Keeps ints, floats and strings in separate maps, so one key may occur in all three
 * independently.
 */
namespace Game.Save;

/// <summary>The maps behind a <see cref="DictStorageHelper"/>.</summary>
public sealed partial class RTSCommonDict : ArchivesModelBase
{
    public partial KwdDictionary<string, int> IntDict { get; set; }
    public partial KwdDictionary<string, float> FloatDict { get; set; }
    public partial KwdDictionary<string, string> StrDict { get; set; }
}
