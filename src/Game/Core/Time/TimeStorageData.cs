using Newtonsoft.Json;

namespace Game.Core;

/// <summary>The plain form that the play-day record had before <see cref="RTSTime"/>.</summary>
public sealed class TimeStorageData(long firstPlayTimeStamp)
{
    [JsonProperty(Required = Required.Always)]
    public long FirstPlayTimeStamp { get; set; } = firstPlayTimeStamp;

    [JsonProperty("PlayDays", Required = Required.Always)]
    public int PlayedDays { get; set; }

    [JsonProperty(Required = Required.Always)]
    public int ValidDayStamp { get; set; }

    public string ToJson() => FastJsonSerializer.Serialize(this);

    /// <summary>Takes all three values from the text; a missing or unreadable one raises an error.</summary>
    public void ReadJson(string text) => JsonConvert.PopulateObject(text, this);
}
