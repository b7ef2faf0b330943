using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Battle;

/// <summary>The form of field files. The reader is generated, since the first level is read on the way to the first picture.</summary>
[JsonSourceGenerationOptions(
    PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase,
    DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
    ReadCommentHandling = JsonCommentHandling.Skip,
    UseStringEnumConverter = true)]
[JsonSerializable(typeof(FieldConfiguration))]
internal sealed partial class FieldJson : JsonSerializerContext;
