/*
 * Stores a hero's ID, level and stars, and copies them into a new ItemData for display on each
 * call.
 */
namespace Game.Modes.Manor;

/// <summary>A hero in another player's team.</summary>
public sealed partial class RTSItemData : ArchivesModelBase
{
    public partial long ItemId { get; set; }

    public partial long PropLevel { get; set; }

    public partial long StarLevel { get; set; }

    public ItemData ToItemData() => new() { ItemId = ItemId, PropLevel = PropLevel, StarLevel = StarLevel };
}
