/*
 * Mirrors three groups of content files byte for byte to the same relative paths in the output,
 * then removes what no longer has a source.
 */
using VURUD.Plugin;

namespace Packer;

/// <summary>Copies the files that the game reads as they are written.</summary>
public sealed class PlainFileStep : PackStep
{
    private static readonly (string Folder, string Pattern)[] Plain =
        [(ViewFiles.Folder, "*.xml"), (HXPluginConst.AssetPath, "*.json"), ("archive", "*.png")];

    public override void Run(PackContext context) => Array.ForEach(Plain, files => Copy(context, files.Folder, files.Pattern));

    private static void Copy(PackContext context, string folder, string pattern)
    {
        var written = new List<string>();
        foreach (var file in context.Files(folder, pattern))
        {
            var relative = Path.GetRelativePath(context.Source, file);
            context.Write(relative, File.ReadAllBytes(file));
            written.Add(context.OutputPath(relative));
        }

        // Prune knows nothing of the pattern: whatever else lies in this output folder goes,
        // including files that an earlier step put there.
        context.Prune(folder, written);
    }
}
