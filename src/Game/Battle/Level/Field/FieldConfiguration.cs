using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>A field file: a tree of its own or the name of the field it builds on, and the edits to make.</summary>
public sealed class FieldConfiguration
{
    private static readonly JsonSerializerOptions JsonOptions = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        ReadCommentHandling = JsonCommentHandling.Skip,
        WriteIndented = true,
        Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new JsonStringEnumConverter() },
    };

    public FieldNode? superRoot { get; init; }

    public string? super { get; init; }

    public IReadOnlyList<Customization> customizations { get; init; } = [];

    public static FieldConfiguration Parse(string json) =>
        JsonSerializer.Deserialize<FieldConfiguration>(json, JsonOptions) ?? throw new InvalidDataException("The field file is empty.");

    public string ToJson() => JsonSerializer.Serialize(this, JsonOptions);
}
