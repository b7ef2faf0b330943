/*
 * Renders sound recipes into one file per variation and writes an index that describes them with
 * their lengths. Run skips the work when no recipe file has changed; otherwise Pack reads them
 * all, renders the stale takes in parallel and only then measures, indexes and prunes. Problems
 * are counted in the context, which then withholds the stamp, so the next run tries again.
 */
using System.Text;
using Newtonsoft.Json;

namespace Packer.Sounds;

/// <summary>
/// Renders the recipes of content/sounds into sound files and an index; only the sounds of changed recipe files are made again.
/// </summary>
public sealed class SoundStep : PackStep
{
    private const string VoicesFile = "voices.txt";

    public override void Run(PackContext context)
    {
        // False sorts before true, so voices.txt comes first and the rest keep their order. Pack
        // relies on this: a take older than files[0] is stale, whichever file its recipe is in.
        string[] files = [.. context.Files(SoundLibrary.Folder, "*.txt").OrderBy(file => Path.GetFileName(file) != VoicesFile)];
        // A new number in the name runs Pack again, but does not by itself render takes that are
        // whole and up to date.
        context.WhenChanged("sounds-4", files, () => Pack(context, files));
    }

    private static void Pack(PackContext context, string[] files)
    {
        var recipes = Read(context, files);
        var takes = recipes
            .SelectMany(it => Enumerable.Range(0, it.Recipe.Variations).Select(variation => (it.Recipe, it.File, Variation: variation)))
            .Select(it => (it.Recipe, it.File, it.Variation, Target: context.OutputPath(SoundClip.FileOf(it.Recipe.Name, it.Variation))))
            .ToList();

        // Music first: it takes longest, and the effects fill the gaps between the threads.
        var stale = takes
            .Where(take => IsOlder(take.Target, take.File) || IsOlder(take.Target, files[0]) || !SoundFile.IsWhole(take.Target))
            .OrderBy(take => !take.Recipe.IsMusic);
        // Counted after Read, so only a failed rendering stops the index, which needs the length
        // of each take.
        var problems = context.Problems;
        Parallel.ForEach(stale, take => Render(context, take.Recipe, take.Variation, take.File, take.Target));
        if (context.Problems > problems)
        {
            return;
        }

        var clips = takes.GroupBy(take => take.Recipe, take => SoundFile.SecondsOf(take.Target)).Select(it => it.Key.Describe([.. it]));
        context.Write(SoundLibrary.IndexFile, Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(clips)));
        context.Prune(SoundLibrary.Folder, takes.Select(take => take.Target).Append(context.OutputPath(SoundLibrary.IndexFile)));
    }

    private static List<(Recipe Recipe, string File)> Read(PackContext context, string[] files)
    {
        var book = new SoundBook();
        var recipes = new List<(Recipe, string)>();
        foreach (var file in files)
        {
            try
            {
                book.Add(File.ReadAllText(file));
            }
            catch (FormatException e)
            {
                context.Error(file, 1, e.Message);
            }

            // Skipping the recipes already listed leaves those of this file, provided Recipes
            // keeps the order of adding. It also runs after a FormatException, or recipes read
            // before the error would be credited to the next file.
            recipes.AddRange([.. book.Recipes.Values.Skip(recipes.Count).Select(recipe => (recipe, file))]);
        }

        return recipes;
    }

    private static void Render(PackContext context, Recipe recipe, int variation, string source, string target)
    {
        try
        {
            var samples = recipe.Render(variation);
            SoundFile.Write(target, recipe.IsMusic ? SoundCodec.Pack(MusicRate.Lower(samples), MusicRate.Rate) : SoundCodec.Pack(samples));
        }
        catch (Exception e) when (e is FormatException or KeyNotFoundException or InvalidOperationException)
        {
            context.Error(source, 1, $"{recipe.Name}: {e.Message}");
        }
    }

    /// <summary>
    /// A missing target has a write time in the year 1601, so it counts as older.
    /// </summary>
    private static bool IsOlder(string target, string source) => File.GetLastWriteTimeUtc(target) < File.GetLastWriteTimeUtc(source);
}
