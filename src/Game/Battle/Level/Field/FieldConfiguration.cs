using System.Text.Encodings.Web;
using System.Text.Json;

namespace Game.Battle;

/// <summary>A field file: a tree of its own or the name of the field it builds on, and the edits to make.</summary>
public sealed class FieldConfiguration
{
    public FieldNode? superRoot { get; set; }

    public string? super { get; set; }

    public IReadOnlyList<Customization> customizations { get; set; } = [];

    public static FieldConfiguration Parse(string json) =>
        JsonSerializer.Deserialize(json, FieldJson.Default.FieldConfiguration)
        ?? throw new InvalidDataException("The field file is empty.");

    public string ToJson() => JsonSerializer.Serialize(this, new JsonSerializerOptions(FieldJson.Default.Options)
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    });
}
