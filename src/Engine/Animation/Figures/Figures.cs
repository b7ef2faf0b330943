namespace Engine.Animation;

/// <summary>The figure models by the name of their drawing, built when first named.</summary>
public static class Figures
{
    public const string Folder = "figures";

    private static readonly Dictionary<string, FigureModel?> Models = new(StringComparer.OrdinalIgnoreCase);
    private static List<RigBlock>? _rigs;

    /// <summary>Any drawing can be a figure; one that no rig matches stands still on the middle of its lower edge.</summary>
    public static FigureModel? Find(string name)
    {
        if (Models.TryGetValue(name, out var model))
        {
            return model;
        }

        _rigs ??= [.. ScriptLine.ReadFolder(Folder, "*.rig").SelectMany(RigBlock.Parse)];
        return Models[name] = Art.FindDrawing(name) is { } drawing ? new FigureModel(drawing, _rigs) : null;
    }
}
