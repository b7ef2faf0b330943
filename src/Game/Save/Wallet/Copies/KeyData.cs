/*
 * Counts free and normal keys of one id apart from the wallet and converts them to and from JSON.
 * Use spends free keys before normal ones, and AddFreeCount takes its cap from CoinProxy.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Save;

/// <summary>A count of keys outside the wallet, with the wallet's rules.</summary>
public sealed record KeyData([property: JsonProperty("id")] int KeyID)
{
    [JsonProperty("free_count")]
    public int freeCount { get; private set; }

    [JsonProperty("normal_count")]
    public int normalCount { get; private set; }

    /// <summary>
    /// Derived from the two counts, so it is left out of the JSON.
    /// </summary>
    [JsonIgnore]
    public int Count => freeCount + normalCount;

    public static KeyData Create(int key) => new(key);

    /// <summary>
    /// The empty "with" makes a separate record, so later changes to one do not show in the other.
    /// </summary>
    public static KeyData Create(KeyData data) => data with { };

    /// <summary>
    /// Reads the names set by the JsonProperty marks; a missing field throws.
    /// </summary>
    public static KeyData Create(JToken json) =>
        new((int)json["id"]!) { freeCount = (int)json["free_count"]!, normalCount = (int)json["normal_count"]! };

    public static int GetMaxFreeCount(int keyId) => CoinProxy.GetMaxFreeCountOfKey(keyId);

    public void Reset() => freeCount = normalCount = 0;

    public void AddFreeCount(int count) => freeCount = Math.Min(freeCount + count, GetMaxFreeCount(KeyID));

    public void AddNormalCount(int count) => normalCount += count;

    public bool Use(int count)
    {
        if (Count < count)
        {
            return false;
        }

        // Must run before freeCount changes: with 2 free and 3 normal, using 4 takes max(0, 4 - 2)
        // = 2 normal keys and then empties the free ones.
        normalCount -= Math.Max(0, count - freeCount);
        freeCount = Math.Max(0, freeCount - count);
        return true;
    }

    public string ToJson() => FastJsonSerializer.Serialize(this);
}
