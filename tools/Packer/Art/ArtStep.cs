/*
 * Turns SVG drawings and their recoloured variants into packed drawings, one output file each. Run
 * first gathers a job for each drawing under its lower-case name, then the variants, which need
 * their originals to be listed already. Stale jobs are packed in parallel, and outputs that belong
 * to no job are pruned. Faults in a drawing or in the list of variants are reported to the
 * context, and the other jobs go on.
 */
using System.Xml;

namespace Packer;

/// <summary>Packs each SVG file, and each recoloured copy of one, that has changed since it was last packed.</summary>
public sealed class ArtStep : PackStep
{
    private const string VariantsFile = "variants.txt";

    public static IEnumerable<ArtVariants.Variant> Variants(PackContext context) =>
        context.Files(Art.Folder, VariantsFile).SelectMany(file => Scripts.Read(context, file, ArtVariants.Parse));

    public override void Run(PackContext context)
    {
        Dictionary<string, Job> jobs = [];
        foreach (var file in context.Files(Art.Folder, "*.svg"))
        {
            Add(context, jobs, new Job(Path.GetFileNameWithoutExtension(file), file, null));
        }

        foreach (var variant in Variants(context))
        {
            // A variant may copy only a drawing that has a file of its own, not another variant.
            if (jobs.TryGetValue(variant.Line.Words.ElementAtOrDefault(1) ?? "", out var original) && original.Variant is null)
            {
                Add(context, jobs, new Job(variant.Name, original.Svg, variant));
            }
            else
            {
                context.Error(variant.Line.File, variant.Line.Number, "the second word must be the name of an SVG file");
            }
        }

        var folder = context.OutputPath($"{Art.Folder}/");
        Parallel.ForEach(jobs.Values.Where(job => job.IsStale(folder)), job => Pack(context, job, folder));
        // Lists the fresh jobs too, as their outputs would otherwise be pruned for not having been
        // packed this time.
        context.Prune(Art.Folder, jobs.Values.Select(job => job.OutputIn(folder)));
    }

    private static void Add(PackContext context, Dictionary<string, Job> jobs, Job job)
    {
        // Output names are in lower case, so names that differ only in case would write to the
        // same file. The first job stays and the second is reported.
        if (!jobs.TryAdd(job.Name.ToLowerInvariant(), job))
        {
            context.Error(job.Variant?.Line.File ?? job.Svg, job.Variant?.Line.Number ?? 1, $"there are two drawings named '{job.Name}'");
        }
    }

    private static void Pack(PackContext context, Job job, string folder)
    {
        try
        {
            var svg = ArtIncludes.Read(job.Svg);
            // Included drawings are already in the text when it is recoloured, so they change
            // colour as well.
            var drawing = SvgSplitter.Convert(job.Name, job.Variant?.Original ?? job.Name, job.Variant?.Recolor(svg) ?? svg);
            File.WriteAllBytes(job.OutputIn(folder), drawing.ToBytes());
        }
        catch (Exception exception) when (exception is XmlException or InvalidDataException or FormatException or IOException)
        {
            context.Error(job.Svg, (exception as XmlException)?.LineNumber ?? 1, exception.Message);
        }
    }

    private sealed record Job(string Name, string Svg, ArtVariants.Variant? Variant)
    {
        public string OutputIn(string folder) => Path.Combine(folder, Name.ToLowerInvariant() + Art.Extension);

        /// <summary>
        /// A change to an included drawing or to the list of variants counts as well. A missing
        /// output has a write time in 1601 and is therefore stale, and equal times lead to packing
        /// again.
        /// </summary>
        public bool IsStale(string folder) =>
            ArtIncludes.Of(Svg).Append(Svg).Append(Variant?.Line.File ?? Svg).Max(File.GetLastWriteTimeUtc)
                >= File.GetLastWriteTimeUtc(OutputIn(folder));
    }
}
