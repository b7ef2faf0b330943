/*
 * Copies the matching files of three folders unchanged into the output under their own names, and
 * prunes from each folder what no longer has a source.
 */
namespace Packer;

/// <summary>Copies the fonts, rigs, clips, effects and shaders, which the game reads as they are written.</summary>
public sealed class MotionStep : PackStep
{
    public override void Run(PackContext context)
    {
        Copy(context, Fonts.Folder, "*.ttf", "default.txt");
        Copy(context, Figures.Folder, "*.rig");
        Copy(context, Effects.Folder, "*.fx", "*.clips", "*" + Shader.Extension);
    }

    private static void Copy(PackContext context, string folder, params string[] patterns)
    {
        var files = patterns.SelectMany(pattern => context.Files(folder, pattern)).ToList();
        foreach (var file in files)
        {
            context.Write($"{folder}/{Path.GetFileName(file)}", File.ReadAllBytes(file));
        }

        // All patterns of a folder share one call, since a call per pattern would prune the files
        // copied for the others.
        context.Prune(folder, files.Select(file => context.OutputPath($"{folder}/{Path.GetFileName(file)}")));
    }
}
