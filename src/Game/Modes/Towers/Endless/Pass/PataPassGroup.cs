/*
 * Reads the shared milestone group's fields from this pass's own table.
 */
namespace Game.Modes.Towers;

[Table("tower_group")]
public sealed record PataPassGroup : MilestoneGroup;
