/*
 * Binds the shared milestone group record to the endless pass's table.
 */
namespace Game.Modes.Dungeons;

[Table("zombie_dungeon_group")]
public sealed record EndlessPassGroup : MilestoneGroup;
