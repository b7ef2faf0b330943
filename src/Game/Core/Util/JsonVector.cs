using Newtonsoft.Json.Linq;

namespace Game.Core;

/// <summary>Vectors as JSON objects with the members "x", "y" and "z".</summary>
public static class JsonVector
{
    public static string ToJson(Vector3 vector) => FastJsonSerializer.Serialize(new { x = vector.X, y = vector.Y, z = vector.Z });

    public static string ToJson(Vector2 vector) => FastJsonSerializer.Serialize(new { x = vector.X, y = vector.Y });

    public static Vector3 GetVector3(JToken json) => new(json.Value<float>("x"), json.Value<float>("y"), json.Value<float>("z"));
}
