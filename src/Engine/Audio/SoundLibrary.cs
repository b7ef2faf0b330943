/*
 * Reads the JSON index the first time a sound is looked up and keeps it as a lazy table, which
 * stays empty for the rest of the run if reading or parsing fails.
 */
using Newtonsoft.Json;

namespace Engine.Audio;

/// <summary>The packed sounds by name.</summary>
public static class SoundLibrary
{
    public const string Folder = "sounds";
    public const string IndexFile = Folder + "/index.json";

    private static readonly Lazy<Dictionary<string, SoundClip>> ByName = new(Load);

    public static IEnumerable<SoundClip> All => ByName.Value.Values.Distinct();

    public static SoundClip? Find(string name) => ByName.Value.GetValueOrDefault(name);

    private static Dictionary<string, SoundClip> Load()
    {
        var byName = new Dictionary<string, SoundClip>();
        try
        {
            foreach (var clip in JsonConvert.DeserializeObject<SoundClip[]>(File.ReadAllText(GameContent.PathOf(IndexFile))) ?? [])
            {
                foreach (var name in clip.Aliases.Append(clip.Name))
                {
                    // A clip stands under its name and its aliases, hence the Distinct in All; a
                    // name used twice goes to the later clip.
                    byName[name] = clip;
                }
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Error($"The sounds cannot be read, so the game stays silent: {e.Message}");
        }

        return byName;
    }
}
