namespace Game.Battle;

/// <summary>A special action; its argument is a skill id or a quality.</summary>
public sealed class CustomizeData(TableDatas.RowHandle row) : ISkillSubData
{
    public CustomizeType customizeType { get; } = (CustomizeType)row.Int("Param0");
    public int param1 { get; } = row.Int("Param1");
}
