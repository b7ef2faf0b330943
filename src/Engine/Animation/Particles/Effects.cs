namespace Engine.Animation;

/// <summary>The particle effects and node clips of the content, by name.</summary>
public static class Effects
{
    public const string Folder = "effects";

    private static Dictionary<string, ParticleEffect>? _effects;
    private static Dictionary<string, Clip>? _clips;

    public static IEnumerable<string> Names => All.Keys;

    private static Dictionary<string, ParticleEffect> All =>
        _effects ??= ScriptLine.ReadFolder(Folder, "*.fx").SelectMany(ParticleEffect.Parse).ToDictionary(effect => effect.Name);

    public static ParticleEffect? Find(string name) => All.GetValueOrDefault(name);

    public static Clip? FindClip(string name)
    {
        _clips ??= ScriptLine.ReadFolder(Folder, "*.clips").SelectMany(Clip.Parse).ToDictionary(clip => clip.Name);
        return _clips.GetValueOrDefault(name);
    }
}
