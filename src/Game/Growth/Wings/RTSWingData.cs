/*
 * Holds the saved state behind WingProxy; a new save starts at stage 1 and level 1, wearing skin
 * 1, with the wings displayed.
 */
namespace Game.Growth;

public sealed partial class RTSWingData : ArchivesModelBase
{
    public partial int Stage { get; set; } = 1;
    public partial int Level { get; set; } = 1;
    public partial int AvatarID { get; set; } = 1;
    public partial KwdList<int> AvatarOwnedList { get; set; }
    public partial bool DisplayWing { get; set; } = true;

    /// <summary>Free skins have no entry.</summary>
    public partial KwdDictionary<int, int> StarDic { get; set; }
}
