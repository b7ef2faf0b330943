/*
 * Gathers the numbered columns of a stage into tuples: two costs of a feeding, two of leaving the
 * stage, and three bonuses worked out for a level. The cost arrays are built with the row and
 * handed out without a copy, so a caller must not change them.
 */
namespace Game.Growth;

/// <summary>A stage of the wings: what feeding and leaving it cost, and its three bonuses.</summary>
[Table("wing_phase")]
public sealed record WingPhaseTableData(
    int id,
    [Field("LvMax")] int maxLv,
    int LvUpID1,
    int LvUpVal1,
    int LvUpID2,
    int LvUpVal2,
    int PhaseUpID1,
    int PhaseUpVal1,
    int PhaseUpID2,
    int PhaseUpVal2,
    [Field("DropID")] int expDropID,
    string LvAttributeKey1,
    float LvAttributeInit1,
    float LvAttributeAdd1,
    string LvAttributeKey2,
    float LvAttributeInit2,
    float LvAttributeAdd2,
    string LvAttributeKey3,
    float LvAttributeInit3,
    float LvAttributeAdd3)
{
    public (int Currency, int Amount)[] upgradeConsume { get; } = [(LvUpID1, LvUpVal1), (LvUpID2, LvUpVal2)];

    public (int Currency, int Amount)[] upStageConsume { get; } = [(PhaseUpID1, PhaseUpVal1), (PhaseUpID2, PhaseUpVal2)];

    /// <summary>
    /// Each bonus grows evenly with the level: 10 at first and 2 per level make 16 at level 3.
    /// </summary>
    public (AttributeParametersMark Mark, float Value)[] BonusesAt(int level) =>
    [
        (AttributeParametersMark.First(LvAttributeKey1), LvAttributeInit1 + (LvAttributeAdd1 * level)),
        (AttributeParametersMark.First(LvAttributeKey2), LvAttributeInit2 + (LvAttributeAdd2 * level)),
        (AttributeParametersMark.First(LvAttributeKey3), LvAttributeInit3 + (LvAttributeAdd3 * level)),
    ];
}
