/*
 * Turns the lines of rig text into blocks and picks the ones that apply to a figure. Parse opens a
 * block at each 'figure' line and hands the lines below it to that block's Read, passing the open
 * clip along so that track lines can reach it. For puts the matching blocks in order from general
 * to specific, and FigureModel merges them in that order, so a later block's value replaces an
 * earlier one's.
 */
using System.IO.Enumeration;

namespace Engine.Animation;

/// <summary>What one "figure" block of a rig file says about the figures it matches.</summary>
public sealed class RigBlock(string[] patterns)
{
    public readonly record struct LooseBones(string Bones, float Delay, float Strength);

    public readonly record struct MountPoint(string Name, string Bone, Vector2? Point);

    public string[] Patterns => patterns;

    public float? Scale { get; private set; }

    public Facing? Faces { get; private set; }

    public Color? Lids { get; private set; }

    public List<Clip> Clips { get; } = [];

    public List<Clip> Overlays { get; } = [];

    public List<LooseBones> Loose { get; } = [];

    public List<MountPoint> Mounts { get; } = [];

    public Dictionary<string, string> Aliases { get; } = [];

    public static List<RigBlock> Parse(IEnumerable<ScriptLine> lines)
    {
        List<RigBlock> blocks = [];
        Clip? clip = null;
        foreach (var line in lines)
        {
            if (line.Keyword == "figure")
            {
                blocks.Add(new RigBlock(line.Words[1..]));
                clip = null;
                continue;
            }

            clip = (blocks.LastOrDefault() ?? throw line.Error("'figure' must come first")).Read(line, clip);
        }

        return blocks;
    }

    /// <summary>The blocks that match a figure, the most general first.</summary>
    public static List<RigBlock> For(string figure, IEnumerable<RigBlock> blocks) =>
        [.. blocks.Where(block => block.Closeness(figure) >= 0).OrderBy(block => (block.Closeness(figure), -block.Patterns.Length))];

    /// <summary>Whether a name fits one of the alternatives in a pattern such as "tail|leg-*".</summary>
    public static bool Matches(string pattern, string name) =>
        pattern.Split('|').Any(choice => FileSystemName.MatchesSimpleExpression(choice, name));

    /// <summary>
    /// The score is the length of the longest matching pattern without its trailing stars, or -1 if
    /// none fits. For "cat-black", the pattern "*" scores 0, "cat-*" scores 4 and "cat-black"
    /// scores 9, so the exact block comes last and wins.
    /// </summary>
    private int Closeness(string figure) =>
        patterns.Where(pattern => Matches(pattern, figure)).Select(pattern => pattern.TrimEnd('*').Length).DefaultIfEmpty(-1).Max();

    /// <summary>Takes in a line, and returns the clip that following tracks belong to.</summary>
    private Clip? Read(ScriptLine line, Clip? clip)
    {
        // Returning null closes the open clip, so a track line after a setting such as 'scale' is
        // an error until another clip or overlay begins.
        switch (line.Keyword)
        {
            case "clip":
                Clips.Add(Clip.Begin(line));
                return Clips[^1];
            case "overlay":
                Overlays.Add(new Clip(line[1], 0, ClipEnding.Loop));
                return Overlays[^1];
            case "scale":
                Scale = line.Float(1);
                return null;
            case "faces":
                Faces = line.Choice<Facing>(line[1]);
                return null;
            case "lids":
                Lids = line.Color(1);
                return null;
            case "loose":
                Loose.Add(new LooseBones(line[1], line.Seconds(2), line.Float(3, 1)));
                return null;
            case "mount":
                // Without a fourth word the point stays null, and FigureModel then takes the
                // centre of the bone's bounds.
                Mounts.Add(new MountPoint(line[1], line[2], line.Words.Length > 3 ? new Vector2(line.Float(3), line.Float(4)) : null));
                return null;
            case "alias":
                Aliases[line[1]] = line[2];
                return null;
            default:
                (clip ?? throw line.Error($"'{line.Keyword}' is no keyword, and no clip is open for a track")).Read(line);
                return clip;
        }
    }
}
