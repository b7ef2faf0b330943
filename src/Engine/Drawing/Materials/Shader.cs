namespace Engine.Drawing;

/// <summary>A named way of colouring pictures, which the materials made from it may vary.</summary>
public sealed class Shader(string name)
{
    public const string Extension = ".shader";

    /// <summary>Leaves pictures as they are.</summary>
    public static readonly Shader Plain = new("plain");

    private static readonly Dictionary<string, Shader> Kept = [];
    private static Dictionary<string, Shader>? _packed;

    static Shader() => Stage.Resetting += Kept.Clear;

    public string Name { get; } = name;

    public Color Color { get; private set; } = Color.White;

    public float Grey { get; private set; }

    public float Flash { get; private set; }

    public float Additive { get; private set; }

    /// <summary>A shader of the content, or one that was kept and then takes the place of a packed one.</summary>
    public static Shader? Find(string name)
    {
        _packed ??= ScriptLine.ReadFolder(Effects.Folder, "*" + Extension).SelectMany(Parse).ToDictionary(shader => shader.Name);
        return Kept.GetValueOrDefault(name) ?? _packed.GetValueOrDefault(name);
    }

    /// <summary>Makes a shader that was loaded from elsewhere known by its name.</summary>
    public static void Keep(Shader shader) => Kept[shader.Name] = shader;

    public static List<Shader> Parse(IEnumerable<ScriptLine> lines)
    {
        List<Shader> shaders = [];
        foreach (var line in lines)
        {
            if (line.Keyword == "shader")
            {
                shaders.Add(new Shader(line[1]));
            }
            else
            {
                (shaders.LastOrDefault() ?? throw line.Error("'shader' must come first")).Read(line);
            }
        }

        return shaders;
    }

    private void Read(ScriptLine line)
    {
        switch (line.Keyword)
        {
            case "color": Color = line.Color(1); break;
            case "grey": Grey = line.Float(1, 1); break;
            case "flash": Flash = line.Float(1, 1); break;
            case "additive": Additive = line.Float(1, 1); break;
            default: throw line.Error($"'{line.Keyword}' is nothing that shaders have");
        }
    }
}
