/*
 * Reads the shared milestone reward's fields from this pass's own table.
 */
namespace Game.Modes.Towers;

[Table("tower_battlepassaward")]
public sealed record PataPassReward : MilestoneReward;
