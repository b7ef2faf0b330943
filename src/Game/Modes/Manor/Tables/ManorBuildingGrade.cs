namespace Game.Modes.Manor;

/// <summary>What a building pays on arrival and by the minute, and what it costs to raise.</summary>
[Table("manor_buildinggrade")]
public sealed record ManorBuildingGrade(
    int ID, int Level, int MaxNum, int OutputID, int Collection, float[] Role_Addition,
    float Hit_Initial, float Hit_Increase, int Hit_Power, int Hit_Const,
    float Time_Initial, float Time_Increase, int Time_Power, int Time_Const,
    float Group_Initial, float Group_Increase)
{
    private const int MinutesPerHour = 60;

    private bool IsBig => GameConstants.CURRENCY_TYPE_OPERATION_DATA_GROUP.Contains(OutputID);

    public long GetUpgradeCost(int level) => (long)(Group_Initial + (Group_Increase * level));

    public long GetArriveOutput_Long(int level) => (long)(Hit_Initial + (Hit_Increase * level));

    public OperationData GetArriveOutput(int level, float factor = 1) => IsBig
        ? Cycle(Hit_Initial, Hit_Increase, Hit_Power, Hit_Const, level, factor)
        : (OperationData)(long)(GetArriveOutput_Long(level) * factor);

    public OperationData GetTimeOutput(int level, float factor = 1) => IsBig
        ? Cycle(Time_Initial, Time_Increase, Time_Power, Time_Const, level, factor * MinutesPerHour)
        : (OperationData)(long)((long)((Time_Initial + (Time_Increase * level)) * MinutesPerHour) * factor);

    // A big amount grows through a cycle of levels, and starts again one power of ten higher.
    private static OperationData Cycle(float initial, float increase, int length, int power, int level, float factor)
    {
        var (cycles, place) = length > 0 ? ((level - 1) / length, ((level - 1) % length) + 1) : (0, level);
        return OperationData.Create((increase + (initial * place)) * place * factor, power + cycles);
    }
}
