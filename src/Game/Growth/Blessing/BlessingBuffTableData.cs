namespace Game.Growth;

/// <summary>One level of a blessing, with the experience that leads to the next and up to three bonuses.</summary>
[Table(BlessingBuffTableDatas.TableName)]
public sealed record BlessingBuffTableData(
    int id,
    int level,
    int buffType,
    [Field("Exp")] int exp_upgrade,
    string AttributeParameters1,
    float Value1,
    string AttributeParameters2,
    float Value2,
    string AttributeParameters3,
    float Value3)
{
    public (AttributeParametersMark Mark, float Value)[] markAndValues =>
    [
        (AttributeParametersMark.First(AttributeParameters1), Value1),
        (AttributeParametersMark.First(AttributeParameters2), Value2),
        (AttributeParametersMark.First(AttributeParameters3), Value3),
    ];

    /// <summary>A gain as the whole that results (0.2 is "120%"), a reduction as itself (-0.3 is "30%").</summary>
    public string BonusText => FormattableString.Invariant($"{(Value1 >= 0 ? Value1 + 1 : -Value1) * 100:0.##}%");
}
