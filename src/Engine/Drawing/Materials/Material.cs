namespace Engine.Drawing;

/// <summary>A shader with some values of its own, which are named as in a shader file and outlast a change of the shader.</summary>
public sealed class Material(Shader shader)
{
    private Color? _color;
    private float? _grey;
    private float? _flash;
    private float? _additive;

    public Shader Shader { get; set; } = shader;

    internal Color Color => _color ?? Shader.Color;

    public void SetColor(string property, Color value)
    {
        if (property == "color")
        {
            _color = value;
        }
        else
        {
            LogUnknown(property);
        }
    }

    public void SetFloat(string property, float value)
    {
        switch (property)
        {
            case "grey": _grey = value; break;
            case "flash": _flash = value; break;
            case "additive": _additive = value; break;
            default: LogUnknown(property); break;
        }
    }

    /// <summary>Adds to what the painter does already; whoever calls it restores the painter.</summary>
    internal void Apply(Painter painter)
    {
        painter.Grey |= (_grey ?? Shader.Grey) > 0;
        painter.Flash = Math.Max(painter.Flash, _flash ?? Shader.Flash);
        painter.Additive |= (_additive ?? Shader.Additive) > 0;
    }

    private static void LogUnknown(string property) => Log.ErrorOnce($"Materials have no property '{property}' of that type.");
}
