namespace Packer;

/// <summary>Reads the packed unit and skill tables as the game does, and names what would go wrong in a fight.</summary>
public sealed class UnitCheckStep : PackStep
{
    public override PackPhase Phase => PackPhase.Check;

    public override void Run(PackContext context)
    {
        PackedTables.Load(context);
        var behaviors = Path.Combine(PackedTables.Folder(context), "Bina", BehaviorData.FileName);
        DataCenter.BehaviorData.LoadData(File.ReadAllBytes(behaviors));
        foreach (var problem in new UnitTableCheck().FindProblems())
        {
            context.Warning(Path.Combine(context.Source, "tables"), 1, problem);
        }
    }
}
