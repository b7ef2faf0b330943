/*
 * Parses the rigs, clips, shaders and effects when their folders or the art have changed, and
 * reports faults without writing any output. ReadUnique gathers the items of one kind across their
 * files and reports repeated names. The effects it returns are then checked for sprites that
 * cannot be found.
 */
namespace Packer;

/// <summary>Checks that rigs, clips, shaders and effects can be read, have unique names, and name only sprites that exist.</summary>
public sealed class MotionCheck : PackStep
{
    public override PackPhase Phase => PackPhase.Check;

    public override void Run(PackContext context)
    {
        // The art belongs to the inputs because a removed or renamed drawing can break an effect
        // that has not changed.
        string[] inputs = [.. context.Files(Figures.Folder), .. context.Files(Effects.Folder), .. context.Files(Art.Folder)];
        context.WhenChanged("motion", inputs, () =>
        {
            foreach (var file in context.Files(Figures.Folder, "*.rig"))
            {
                // The result is dropped; reading serves only to report what cannot be parsed.
                Scripts.Read(context, file, RigBlock.Parse);
            }

            ReadUnique(context, "*.clips", Clip.Parse, clip => clip.Name);
            ReadUnique(context, "*" + Shader.Extension, Shader.Parse, shader => shader.Name);
            var effects = ReadUnique(context, "*.fx", ParticleEffect.Parse, effect => effect.Name);
            foreach (var line in effects.SelectMany(effect => effect.Layers).Select(layer => layer.Source).Distinct())
            {
                // The first word is not a sprite. A line that names none still gets one lookup,
                // under an empty name.
                foreach (var sprite in line.Words.Skip(1).DefaultIfEmpty("").Where(name => Art.Find(name) is null))
                {
                    context.Error(line.File, line.Number, $"there is no sprite '{sprite}'");
                }
            }
        });
    }

    private static List<T> ReadUnique<T>(
        PackContext context, string pattern, Func<IEnumerable<ScriptLine>, List<T>> parse, Func<T, string> name)
    {
        Dictionary<string, T> all = [];
        foreach (var file in context.Files(Effects.Folder, pattern))
        {
            // The filter also fills the dictionary: the first item with a name is kept, and only
            // later ones reach the report. Each call has its own dictionary, so a clip and an
            // effect may share a name.
            foreach (var item in Scripts.Read(context, file, parse).Where(item => !all.TryAdd(name(item), item)))
            {
                context.Error(file, 1, $"the name '{name(item)}' is taken already");
            }
        }

        return [.. all.Values];
    }
}
