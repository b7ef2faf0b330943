/*
 * Holds the saved state of one toy, which starts at level 1 with no hero.
 */
namespace Game.Growth;

public sealed partial class RTSToyItemData : ArchivesModelBase
{
    public partial int Id { get; set; }

    public partial int Lv { get; set; } = 1;

    /// <summary>The hero who carries it; below 1 for none.</summary>
    public partial int RoleId { get; set; } = -1;

    public partial int Quality { get; set; }

    /// <summary>
    /// Tells apart toys that share an Id.
    /// </summary>
    public partial int InstanceId { get; set; }

    public partial KwdList<int> AttributeIds { get; set; }
}
