/*
 * Looks up stage rows and does arithmetic on them. It keeps no progress, so callers pass in the
 * stage and level they ask about.
 */
namespace Game.Events.Holy;

/// <summary>The prices, bonuses and slots of the sanctuary's stages.</summary>
public sealed class HolyBoostTable
{
    public int maxStage { get; } = Rows<HolyStageRow>.All.Max(row => row.ID);

    public int GetMaxLevel(int stage) => Row(stage).LevelUpTime;

    public (HolyPrice First, HolyPrice Second) GetLevelUpPrice(int stage, int accLevel)
    {
        var row = Row(stage);
        return (new HolyPrice(row.Price_Currency01, row.Price_Initial01 + (row.Price_Increase01 * accLevel)),
            new HolyPrice(row.Price_Currency02, row.Price_Initial02 + (row.Price_Increase02 * (accLevel - 1))));
    }

    public (HolyPrice First, HolyPrice Second) GetStageUpPrice(int stage)
    {
        var row = Row(stage);
        return (new HolyPrice(row.Stage_Currency01, row.Stage_Price01), new HolyPrice(row.Stage_Currency02, row.Stage_Price02));
    }

    /// <summary>
    /// The index counts from 0, while the bonuses of a row are asked for from 1, hence index + 1.
    /// </summary>
    public HolyBonus GetProperty(int index, int stage, int accLevel) =>
        HolyBonus.Growing(TableDatas.GetRow(HolyStageRow.Table, stage), index + 1, accLevel);

    public int GetUnlockCellCount(int stage) => Row(stage).UnlockCell;

    /// <summary>
    /// Stage 0 has no stage before it, so it answers false without looking up row -1.
    /// </summary>
    public bool IsNewCellUnlock(int stage) => stage > 0 && GetUnlockCellCount(stage) > GetUnlockCellCount(stage - 1);

    /// <summary>
    /// Adds the level caps of the stages already passed: with caps 10 and 20, level 3 of stage 2
    /// gives 33.
    /// </summary>
    public int GetAccumulatedLevel(int stage, int level)
    {
        for (var lower = 0; lower < stage; lower++)
        {
            level += GetMaxLevel(lower);
        }

        return level;
    }

    private static HolyStageRow Row(int stage) => Rows<HolyStageRow>.Get(stage);
}
