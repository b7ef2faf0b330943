/*
 * Groups the lines of effect text into named effects with their particle layers. Parse starts an
 * effect at each 'effect' line and passes other lines to the newest one, whose Read adds layers or
 * hands the line to the open layer.
 */
namespace Engine.Animation;

/// <summary>A named effect as it is written: layers of particles, drawn in their order.</summary>
public sealed class ParticleEffect(string name, bool loops)
{
    private ParticleLayer? _open;

    public string Name => name;

    public bool Loops => loops;

    public List<ParticleLayer> Layers { get; } = [];

    /// <summary>Seconds until the last particle is gone, or of one round if it loops.</summary>
    public float Duration { get; private set; }

    public static List<ParticleEffect> Parse(IEnumerable<ScriptLine> lines)
    {
        List<ParticleEffect> effects = [];
        foreach (var line in lines)
        {
            if (line.Keyword == "effect")
            {
                effects.Add(new ParticleEffect(line[1], line.Words.Contains("loop")));
            }
            else
            {
                (effects.LastOrDefault() ?? throw line.Error("'effect' must come first")).Read(line, effects);
            }
        }

        // Durations wait until all lines are read, because lines such as 'life' change a layer
        // after it was added. An effect without layers gets 0.
        foreach (var effect in effects)
        {
            effect.Duration = effect.Layers.Select(layer => layer.Duration).DefaultIfEmpty().Max();
        }

        return effects;
    }

    private void Read(ScriptLine line, List<ParticleEffect> earlier)
    {
        switch (line.Keyword)
        {
            case "use":
                // The layer objects are shared with the effect above, not copied. Clearing the
                // open layer keeps the lines that follow from altering them.
                Layers.AddRange(earlier.Find(effect => effect.Name == line[1])?.Layers ?? throw line.Error("no such effect stands above"));
                _open = null;
                break;
            case "emit":
                Layers.Add(_open = new ParticleLayer(line));
                break;
            default:
                (_open ?? throw line.Error("'emit' must come first")).Read(line);
                break;
        }
    }
}
