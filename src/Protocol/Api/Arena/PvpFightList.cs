namespace Protocol;

/// <summary>The reply of "pvpfightlist".</summary>
public sealed class PvpFightList
{
    public const string PaidRefresh = "1";
    public const string FreeRefresh = "2";

    public required List<PvpFightData> FightList { get; set; } = [];

    /// <summary>The time of the last paid refresh.</summary>
    public long GoldTimeStamp { get; set; }

    /// <summary>The time of the last free refresh.</summary>
    public long AdTimeStamp { get; set; }
}
