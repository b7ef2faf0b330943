namespace Packer;

/// <summary>Reads the packed unit and skill tables as the game does, and names what would go wrong in a fight.</summary>
public sealed class UnitCheckStep : PackStep
{
    private static readonly string[] Tables = [GameConstants.TABLE_SPRITE, SkillConfig.TableName, BTTableDataCache.TableName, "unit_look"];

    public override PackPhase Phase => PackPhase.Check;

    public override void Run(PackContext context)
    {
        var folder = Path.Combine(context.Output, StreamingSummaryStep.Folder, $"config_{ConfigLoad.CommonTag}");
        foreach (var name in Tables)
        {
            TableDatas.Put(TableDatas.Table.ReadFile(name, Path.Combine(folder, GameConstants.CSVAssets, name + ".csv")));
        }

        DataCenter.Get<BehaviorData>().LoadData(File.ReadAllBytes(Path.Combine(folder, "Bina", BehaviorData.FileName)));
        foreach (var problem in new UnitTableCheck().FindProblems())
        {
            context.Warning(Path.Combine(context.Source, "tables"), 1, problem);
        }
    }
}
