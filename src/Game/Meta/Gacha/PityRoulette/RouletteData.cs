namespace Game.Meta;

/// <summary>One item on the wheel of a pity roulette.</summary>
public sealed class RouletteData(TableDatas.RowHandle row)
{
    public const int Jackpot = 1;
    public const int WithPityTip = 2;

    public int id { get; } = row.IntID;
    public int weight { get; } = row.Int("Weight");

    /// <summary>How often it can be won in one event; below 1, without limit.</summary>
    public int potNumber { get; } = row.Int("Pot_num");
    public int unlockTurnNumber { get; } = row.Int("Need_spin");

    /// <summary>The spins within which it is sure to come; below 1, it has no pity.</summary>
    public int floorsNumber { get; } = row.Int("Max_time");
    public int showPos { get; } = row.Int("Show_pos");
    public int reward_mark { get; } = row.Int("Reward_mark");

    /// <summary>For how many wins the pity applies; below 0, for all.</summary>
    public int triggerFloorsMaxTimes { get; } = row.Int("Max_time_num");
    public int triggerFloorsPriority { get; } = row.Int("Max_time_priority");
    public int excelAwardDropID { get; } = row.Int("Reward");
}
