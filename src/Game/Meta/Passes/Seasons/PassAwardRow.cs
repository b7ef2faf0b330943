namespace Game.Meta;

/// <summary>One prize of a season's ladder. The types are 2 free, 1 gold, 4 luxury and 3 the extra chest.</summary>
[Table("battlepassaward")]
public sealed record PassAwardRow(
    int Id, string PassPointId, [Field("AwardLevel")] int Level, [Field("PassBattleType")] int Type, int TaskAward, int TaskAwardNum,
    int[] Parameter1)
{
    public PassPrize Prize => new(TaskAward, TaskAwardNum, Parameter1);
}
