namespace Game.Players;

/// <summary>A buff that rewards can grant.</summary>
[Table("buff_system")]
public sealed record GlobalBuffRow(
    int ID,
    [Field("BuffSpecialType")] GlobalBuffType Type,
    int TimeType,
    long PeriodValidity,
    string Parameter1,
    string Parameter2)
{
    private const int InDays = 1;
    private const int Endless = -2;

    public long Seconds => PeriodValidity switch
    {
        Endless => 2 * GlobalBuffProxy.InfiniteTime,
        _ => TimeType == InDays ? PeriodValidity * TimeHelper.SecondsPerDay : PeriodValidity,
    };

    /// <summary>The drop of one day's gift, for the buffs that pay one.</summary>
    public int DailyDropID => int.TryParse(Parameter1, out var id) ? id : 0;
}
