namespace Packer.Views;

/// <summary>Copies the view files, which the game reads as they are written.</summary>
public sealed class ViewStep : PackStep
{
    public override void Run(PackContext context)
    {
        var written = new List<string>();
        foreach (var file in context.Files(ViewFiles.Folder, "*.xml"))
        {
            var relative = Path.GetRelativePath(context.Source, file);
            context.Write(relative, File.ReadAllBytes(file));
            written.Add(context.OutputPath(relative));
        }

        context.Prune(ViewFiles.Folder, written);
    }
}
