using Newtonsoft.Json;

namespace Game.Save;

public sealed partial class RTSManager
{
    /// <summary>The whole saved state of one player: a JSON text for each module, and who wrote it when.</summary>
    public sealed class SaveBundle
    {
        /// <summary>The <see cref="UUID"/> by which the server says that it holds no record for the account.</summary>
        public const string NewAccount = "NEW-ACCOUNT";

        public string? UserID { get; set; }

        /// <summary>The lineage: two copies with the same one are earlier and later states of the same play.</summary>
        public string? UUID { get; set; }

        /// <summary>Server time of the save, in seconds.</summary>
        public double TimeStamp { get; set; }

        /// <summary>The client version that saved it.</summary>
        public string? Version { get; set; }

        [JsonProperty(NullValueHandling = NullValueHandling.Ignore)]
        public Dictionary<string, string?> Modules { get; set; } = [];

        /// <summary>
        /// Reads the packed form; null for an empty text and, after a log line naming <paramref name="origin"/>, a damaged one.
        /// </summary>
        public static SaveBundle? Unpack(string? packed, string origin)
        {
            try
            {
                return string.IsNullOrEmpty(packed) ? null : JsonConvert.DeserializeObject<SaveBundle>(RTSHelper.DecompressString(packed));
            }
            catch (Exception e) when (e is FormatException or InvalidDataException or JsonException)
            {
                DebugLog.Error($"The {origin} copy of the save is damaged and will not be used: {e.Message}");
                return null;
            }
        }

        /// <summary>The form that the device and the server keep.</summary>
        public string Pack() => FastJsonSerializer.SerializeWithCompress(this);
    }
}
