namespace Packer.Views;

/// <summary>Builds every view and template once, so that a wrong tag, attribute, style or sprite stops the build with its line.</summary>
public sealed class ViewCheck : PackStep
{
    public override PackPhase Phase => PackPhase.Check;

    public override void Run(PackContext context)
    {
        string[] inputs = [context.GameInterface, .. context.Files(ViewFiles.Folder), .. context.Files("art")];
        context.WhenChanged("view-check", inputs, () => Check(context));
    }

    private static void Check(PackContext context)
    {
        // Some widgets look into the tables as soon as they are built.
        PackedTables.Load(context);
        ViewFiles.UseFolder(Path.Combine(context.Source, ViewFiles.Folder));
        var shelf = new Node { Active = false };
        foreach (var name in ViewFiles.Names)
        {
            try
            {
                var file = ViewFiles.Find(name)!;
                foreach (var markup in file.SelfAndDescendants().Where(it => it["template"] is not null).Prepend(file))
                {
                    WidgetBuilder.Build(markup, shelf);
                }
            }
            catch (MarkupException fault)
            {
                context.Error(fault.File, fault.Line, fault.Problem);
            }
        }
    }
}
