/*
 * Binds the shared milestone reward record to the endless pass's table.
 */
namespace Game.Modes.Dungeons;

[Table("zombie_dungeon_battlepassaward")]
public sealed record EndlessPassReward : MilestoneReward;
