namespace Engine.Animation;

/// <summary>The particle effects and node clips of the content, by name.</summary>
public static class Effects
{
    public const string Folder = "effects";

    private static readonly Lazy<Dictionary<string, ParticleEffect>> Loaded = new(static () =>
        ScriptLine.ReadFolder(Folder, "*.fx").SelectMany(ParticleEffect.Parse).ToDictionary(effect => effect.Name));

    private static Dictionary<string, Clip>? _clips;

    public static IEnumerable<string> Names => All.Keys;

    private static Dictionary<string, ParticleEffect> All => Loaded.Value;

    /// <summary>Reads the effects ahead of their first use; any thread may call it.</summary>
    public static void WarmUp() => _ = All;

    public static ParticleEffect? Find(string name) => All.GetValueOrDefault(name);

    public static Clip? FindClip(string name)
    {
        _clips ??= ScriptLine.ReadFolder(Folder, "*.clips").SelectMany(Clip.Parse).ToDictionary(clip => clip.Name);
        return _clips.GetValueOrDefault(name);
    }
}
