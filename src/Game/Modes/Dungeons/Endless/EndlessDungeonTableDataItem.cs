namespace Game.Modes.Dungeons;

/// <summary>A layer of the endless dungeon: its level, its boss, its three first-clear drops and the daily drop of each wave.</summary>
public sealed record EndlessDungeonTableDataItem(int ID, int LevelID, string Boss, int[] DropIDs, int[] DailyDropIDs);
