namespace Game.Home;

/// <summary>One tab of the dock: what unlocks it, the view it opens, its look, and the currencies that fly to it.</summary>
[Table("main_tab")]
public sealed record MainTabRow(int ID, string SystemID, string View, string Icon, string Key, int[] Currencies);
