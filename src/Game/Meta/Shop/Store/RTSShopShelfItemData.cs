/*
 * Remembers when a shelf last popped up, from which its pause is measured.
 */
namespace Game.Meta;

public sealed partial class RTSShopShelfItemData : ArchivesModelBase
{
    public partial int ShelfID { get; set; }
    public partial long LastPopupTime { get; set; }
}
